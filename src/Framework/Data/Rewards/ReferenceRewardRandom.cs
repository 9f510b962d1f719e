using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>A random amount with a chance. Every call draws anew: what is shown is a range, not the result.</summary>
public class ReferenceRewardRandom : ReferenceRewardUniversal
{
    public float probability = 1;
    public double minAmount;
    public double maxAmount = 10;

    /// <summary>How many times the chance is drawn.</summary>
    public int count = 1;

    /// <summary>Shows the amounts as multiples of what the player has.</summary>
    public bool isDataValue;

    public override string PriceType => "reward.random";

    public override bool Check(IPayer payer, long count = 1) => World.Current.Random.Range(0f, 1f) < probability;

    public override double GetAmount(IPayer payer, long count = 1) => resourceType == ReferenceType.Units
        ? 1
        : ExtensionMethods.Round(minAmount + (World.Current.Random.Value * (maxAmount - minAmount)), 0);

    public override List<IPrice> RewardResult(IPayer payer, Action<bool>? callback = null, long count = 1)
    {
        var drawn = new List<IPrice>();
        for (var i = 0; i < this.count; i++) drawn.AddRange(base.RewardResult(payer, callback, count));
        return drawn;
    }

    public override string GetAmountString(IPayer payer)
    {
        var present = isDataValue ? ReferenceResource?.Data?.AmountValue ?? 0 : 0;
        if (minAmount == maxAmount) return isDataValue ? (maxAmount * present).ToFormatNumber(3, 1, true) : maxAmount.ToFormatNumber(6, 0, false);
        return isDataValue
            ? string.Create(CultureInfo.InvariantCulture, $"{minAmount * present}-{maxAmount * present}")
            : string.Create(CultureInfo.InvariantCulture, $"{minAmount}-{maxAmount} {TextRight}");
    }
}
