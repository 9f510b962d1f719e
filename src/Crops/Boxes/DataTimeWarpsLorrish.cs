namespace Varnok.LORRISH;

/// <summary>Hours of growth at once. The gold waits on the plots that collect by themselves.</summary>
public class DataTimeWarpLorrish : DataTimeWarp
{
    /// <summary>The gold that a time warp would bring now.</summary>
    public static double Worth(DataTimeWarp warp) => DataLorrish.Current.Slots.EarningPerSecond * warp.Reference!.reward.seconds;

    public override bool Reward(IPrice? price, IPayer payer, long count)
    {
        var sum = DataLorrish.Current.Slots.TimeWarpIncome(Reference!.reward.seconds);
        ExtensionsBase.Reaction(StaticType.UI, Message.NewPopup, PopupType.TimeWarp, sum);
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
