namespace Varnok;

/// <summary>A box, a chest or a wheel with prizes that are drawn by weight. Rows come from content only.</summary>
public class ReferenceLootBox : Reference
{
    public ReferencePriceResource price = new();
    public ReferencePriceAds adsPrice = new();
    public ReferenceRewardsWeight rewards = new();

    /// <summary>One opening for an advertisement is saved up in each of its periods.</summary>
    public RequirementTimeResource resourceTimer = new();

    /// <summary>The most openings that are saved up.</summary>
    public double maxADS = 3;

    public ReferencePriceResource Price => price;
    public ReferencePriceAds AdsPrice => adsPrice;
    public ReferenceRewardsWeight Rewards => rewards;
    public RequirementTimeResource Requirement => resourceTimer;
    public double MaxADS => maxADS;
}

/// <summary>The boxes, chests and wheels with prizes.</summary>
public class ReferenceLootBoxes() : ReferenceTable<ReferenceLootBox>(ReferenceType.LootBox);
