namespace Varnok;

/// <summary>The player's sequences of rewards.</summary>
public class DataRewardsCounter : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.RewardsCounter;

    public override Data? Create(JsonMap dictionary) => new DataRewardCounter(dictionary);

    public override Data? Create(IReference row) => row is ReferenceRewardCounter counter ? new DataRewardCounter(NextId(), counter) : null;
}
