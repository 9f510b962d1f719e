namespace Varnok;

/// <summary>The sequences of rewards.</summary>
public class ReferenceRewardsCounter() : ReferenceTable<ReferenceRewardCounter>(ReferenceType.RewardsCounter);
