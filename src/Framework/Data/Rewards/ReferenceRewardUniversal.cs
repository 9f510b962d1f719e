using Varnok.Engine;

namespace Varnok;

/// <summary>Adds to a record, which decides what the amount means: more of it, a grade, a ship.</summary>
public class ReferenceRewardUniversal : ReferencePrice
{
    public RRUType rewardType = RRUType.Addition;

    /// <summary>An addition is never less than what the player earns in this many seconds.</summary>
    public long seconds;

    public ReferenceRewardUniversal() { }

    public ReferenceRewardUniversal(ReferenceType resourceType, string resourceId, double amount) : base(resourceType, resourceId, amount) { }

    public override string PriceType => "reward.universal";

    public override void Do(IPayer payer, Action<bool>? callback = null, long count = 1)
    {
        Log.Info($"{Id} Do {payer} ({count} times)");
        FindOrReport(payer)?.Reward(this, payer, count);
    }

    /// <summary>A multiplication adds what is missing to so many times the present amount.</summary>
    public override double GetAmount(IPayer payer, long count = 1)
    {
        if (rewardType == RRUType.Addition)
        {
            var income = seconds > 0 ? payer.GetDatas<DataCollection>(ReferenceType.Slots)?.EarningPerSecond ?? 0 : 0;
            return Math.Max(base.GetAmount(payer, count), income * seconds);
        }

        var present = ReferenceResource?.Data?.AmountValue ?? 0;
        var result = present * (amount - 1);
        Log.Info($"AMOUNT {present} {amount} {result}");
        return result;
    }
}
