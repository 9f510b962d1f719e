namespace Varnok.LORRISH;

/// <summary>The plots of the garden.</summary>
public class ReferenceSlotsLorrish() : ReferenceTable<ReferenceSlotLorrish>(ReferenceType.Slots)
{
    public int maxSlots = 9;

    /// <summary>Doubles the stored idle income.</summary>
    public ReferencePriceAds offLineEarningAdsPrice = new();
}
