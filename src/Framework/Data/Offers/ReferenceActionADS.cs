namespace Varnok;

/// <summary>Something for a look at an advertisement.</summary>
public class ReferenceActionADS : ReferenceActionBase
{
    public ReferencePriceAds price = new();

    public override IPrice? Price => price;
}

/// <summary>What is exchanged for advertisements.</summary>
public class ReferenceActionsADS() : ReferenceTable<ReferenceActionADS>(ReferenceType.Actions);
