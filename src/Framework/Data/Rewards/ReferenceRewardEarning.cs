namespace Varnok;

/// <summary>The income of some time at the present rate.</summary>
public class ReferenceRewardEarning : ReferenceRewardResource
{
    public long seconds = 14400;

    /// <summary>The collection that earns.</summary>
    public ReferenceType referenceType = ReferenceType.Slots;

    public override double GetAmount(IPayer payer, long count = 1) =>
        (payer.GetDatas<DataCollection>(referenceType)?.EarningPerSecond ?? 0) * seconds;
}
