namespace Varnok;

/// <summary>The sets of place rewards.</summary>
public class ReferenceRewardsPlaceContainer() : ReferenceTable<ReferenceRewardPlaceContainer>(ReferenceType.RewardsPlace);
