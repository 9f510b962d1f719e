namespace Varnok.LORRISH;

/// <summary>Hours of growth at once. The gold waits on the plots that collect by themselves.</summary>
public class DataTimeWarpLorrish : DataTimeWarp
{
    public DataTimeWarpLorrish(JsonMap? dictionary) : base(dictionary) { }

    public DataTimeWarpLorrish(string id, ReferenceTimeWarp row) : base(id, row) { }

    public override bool Reward(IPrice? price, IPayer payer, long count)
    {
        DataLorrish.Current.Slots.TimeWarpIncome(Reference!.reward.seconds);
        Count++;
        Send();
        return true;
    }
}

/// <summary>The player's time warps.</summary>
public class DataTimeWarpsLorrish : DataTimeWarps
{
    public override Data? Create(JsonMap dictionary) => new DataTimeWarpLorrish(dictionary);

    public override Data? Create(IReference row) => row is ReferenceTimeWarp warp ? new DataTimeWarpLorrish(NextId(), warp) : null;
}
