namespace Varnok;

/// <summary>A chest that flies over the board now and then, and opens for an advertisement.</summary>
public class ReferenceRandomChestPentrix : ReferenceSelectableObject
{
    /// <summary>Seconds between two flights.</summary>
    public float timer = 120;

    /// <summary>Seconds of a flight.</summary>
    public float duration = 15;

    public ReferenceRewardsRandom rewards = new();

    public ReferencePriceAds price = new() { resourceId = "resources.ads", amount = -1, placementId = "chest" };
}

/// <summary>The chests, and the pause of the one that costs nothing.</summary>
public class ReferenceRandomChestsPentrix() : ReferenceTable<ReferenceRandomChestPentrix>(ReferenceType.RandomBonuses)
{
    public RequirementTimeResource freeChestRequirement = new();
}
