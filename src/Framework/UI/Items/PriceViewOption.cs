namespace Varnok;

/// <summary>The sides of a price view that are left out.</summary>
public enum PriceViewOption
{
    None = 0,
    HideRight = 1,
    HideLeft = 2,
}
