namespace Varnok;

/// <summary>The format of an advertisement.</summary>
public enum AdType
{
    Rewarded = 0,
    Interstitial = 1,
    Banner = 2,
}
