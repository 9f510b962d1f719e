namespace Varnok.DROMLET;

/// <summary>A car of the garage. Its prefab is the body that the player's car takes.</summary>
public class ReferenceUnitDromlet : ReferenceSelectableObject
{
    public ReferenceColorsDromlet colors = new();
    public PageUnlock page;

    /// <summary>Advertisements to watch for it.</summary>
    public long countAds = 4;

    public ReferenceColorsDromlet Colors => colors;

    public PageUnlock Page => page;

    public long AdsCount => countAds;

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        if (name.Length == 0) name = id + ".name";
    }
}

/// <summary>The cars, and what they and their paints cost.</summary>
public class ReferenceUnitsDromlet() : ReferenceTable<ReferenceUnitDromlet>(ReferenceType.Units)
{
    public ReferencePriceGeometryProgression price = new();
    public ReferencePriceAds priceColor = new();
    public ReferencePriceAds priceAds = new();

    public IPrice Price => price;

    public IPrice PriceColor => priceColor;

    public IPrice PriceAds => priceAds;
}
