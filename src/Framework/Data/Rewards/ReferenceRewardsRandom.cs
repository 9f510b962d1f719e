using Varnok.Engine;

namespace Varnok;

/// <summary>Random rewards: either one of them, drawn by its probability, or each by its own chance.</summary>
public class ReferenceRewardsRandom() : ReferenceTable<ReferenceRewardRandom>(ReferenceType.Rewards)
{
    /// <summary>Draws one row instead of giving every row its chance.</summary>
    public bool weight;

    /// <summary>Draws the rewards; whoever asks pays them.</summary>
    public List<IPrice> Pay(IPayer payer)
    {
        if (!weight) return [.. items.SelectMany(row => row.RewardResult(payer))];
        var drawn = PaySimple(payer);
        return drawn < 0 ? [] : items[drawn].RewardResult(payer);
    }

    /// <summary>The index of a row drawn by probability; -1 for none.</summary>
    public int PaySimple(IPayer payer)
    {
        var left = World.Current.Random.Range(0f, items.Sum(row => row.probability));
        return items.FindIndex(row => (left -= row.probability) <= 0);
    }
}
