namespace Varnok.DROMLET;

/// <summary>How a car is had.</summary>
public enum PageUnlock
{
    /// <summary>For money, drawn at random.</summary>
    Buy = 0,

    /// <summary>For watching advertisements.</summary>
    Ads = 1,
}
