namespace Varnok.LORRISH;

/// <summary>Hours of growth at once. The gold waits on the plots that collect by themselves.</summary>
public class DataTimeWarpLorrish : DataTimeWarp
{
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
    protected override DataTimeWarpLorrish NewRecord() => new();
}
