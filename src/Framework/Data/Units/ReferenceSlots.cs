namespace Varnok;

/// <summary>How large the board and the track are, and what multiplied offline earnings cost.</summary>
public class ReferenceSlots() : ReferenceTable<ReferenceSlotLorrish>(ReferenceType.Slots)
{
    /// <summary>A small board is filled up to this when it is loaded.</summary>
    public long defaultSlots = 4;

    public long maxSlots = 15;

    /// <summary>The most units that the track can take.</summary>
    public long maxSpawns = 10;

    /// <summary>Doubles the offline earnings.</summary>
    public ReferencePriceAds offLineEarningAdsPrice = new();

    /// <summary>Triples them.</summary>
    public ReferencePriceResource offLineEarningGemsPrice = new();

    /// <summary>In seconds, for games that limit offline earnings.</summary>
    public double defaultOfflineCup = 14400;
}
