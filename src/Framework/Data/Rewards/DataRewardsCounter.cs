namespace Varnok;

/// <summary>The player's sequences of rewards.</summary>
public class DataRewardsCounter() : DataCollection<DataRewardCounter>(ReferenceType.RewardsCounter);
