namespace Varnok;

/// <summary>A boost that runs out. Rows come from content only: their map form lacks prices and values.</summary>
public class ReferenceTimeBonus : ReferenceBonus
{
    public ReferencePriceResource? price;
    public ReferencePriceAds? adsPrice;

    /// <summary>
    /// The boosted values, and the duration: "current" is what one purchase adds, "max" the longest time that may be left.
    /// </summary>
    public Settings settings = new();
}
