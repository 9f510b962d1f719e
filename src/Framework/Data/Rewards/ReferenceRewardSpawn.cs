/*
 * Changes the spawn count of the payer's slots data, upwards when paid and downwards when
 * returned.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>More places on the track.</summary>
public class ReferenceRewardSpawn : ReferencePrice
{
    public override string PriceType => "reward.spawn";

    public override void Return(IPayer payer)
    {
        Log.Info($"{Id} Return!");
        Increment(payer, -1);
    }

    public override void Do(IPayer payer, Action<bool>? callback = null, long count = 1) => Increment(payer, 1);

    /// <summary>
    /// Without slots data nothing happens; the fraction is cut before the sign applies, so 1.9
    /// counts as 1.
    /// </summary>
    private void Increment(IPayer payer, long sign) =>
        payer.GetDatas<DataSlots>(ReferenceType.Slots)?.IncrementSpawns(sign * (long)GetAmount(payer));
}
