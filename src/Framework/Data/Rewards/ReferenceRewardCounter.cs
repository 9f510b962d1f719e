namespace Varnok;

/// <summary>Rewards that are given one after another, a claim at a time.</summary>
public class ReferenceRewardCounter : Reference
{
    /// <summary>Starts again after the last reward.</summary>
    public bool autoCycle = true;

    public ReferenceRewardsUniversal rewards = new();

    /// <summary>The time until the next claim.</summary>
    public RequirementTimeResource requirement = new();

    /// <summary>Paid for a claim that an advertisement brings.</summary>
    public ReferencePriceAds adsPrice = new();

    /// <summary>The whole number of the player's that holds the position.</summary>
    public string dataCounterId = "";
}

/// <summary>The sequences of rewards.</summary>
public class ReferenceRewardsCounter() : ReferenceTable<ReferenceRewardCounter>(ReferenceType.RewardsCounter);
