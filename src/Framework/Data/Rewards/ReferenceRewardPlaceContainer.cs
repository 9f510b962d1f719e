namespace Varnok;

/// <summary>A named set of place rewards, which a leaderboard chooses by id.</summary>
public class ReferenceRewardPlaceContainer : ReferenceBase
{
    public ReferenceRewardsPlace rewards = new();
}

/// <summary>The sets of place rewards.</summary>
public class ReferenceRewardsPlaceContainer() : ReferenceTable<ReferenceRewardPlaceContainer>(ReferenceType.RewardsPlace);
