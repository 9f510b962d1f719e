/*
 * Draws one prize with a chance in proportion to its weight.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Prizes of which one is drawn by weight.</summary>
public class ReferenceRewardsWeight() : ReferenceTable<ReferenceRewardWeight>(ReferenceType.Rewards)
{
    public IPrice[] Rewards => [.. items];

    public ReferenceRewardWeight? GetOne()
    {
        // With weights 1 and 3, a draw of 2.5 leaves 1.5, then -1.5: the second row wins.
        var left = World.Current.Random.Range(0f, items.Sum(row => row.weight));
        return items.Find(row => (left -= row.weight) <= 0);
    }
}
