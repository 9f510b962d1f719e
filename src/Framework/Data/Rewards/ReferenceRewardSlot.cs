/*
 * Paying and returning share one method, and the sign decides whether slots are added or taken
 * back.
 */
namespace Varnok;

/// <summary>More slots on the board.</summary>
public class ReferenceRewardSlot : ReferencePrice
{
    public override string PriceType => "reward.slot";

    public override void Return(IPayer payer) => Increment(payer, -1);

    public override void Do(IPayer payer, Action<bool>? callback = null, long count = 1) => Increment(payer, 1);

    /// <summary>
    /// The cast cuts the fraction, so 2.7 becomes 2 or -2.
    /// </summary>
    private void Increment(IPayer payer, long sign) =>
        payer.GetDatas<DataSlots>(ReferenceType.Slots)?.IncrementSlots(sign * (long)GetAmount(payer));
}
