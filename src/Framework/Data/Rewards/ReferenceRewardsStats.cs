namespace Varnok;

/// <summary>Rewards for the results of matches.</summary>
public class ReferenceRewardsStats() : ReferenceTable<ReferenceRewardStats>(ReferenceType.Rewards);
