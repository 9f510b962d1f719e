namespace Varnok;

/// <summary>How a unit enters or leaves a slot.</summary>
public enum UnitAction
{
    Moved = 0,
    Merged = 1,
    Bought = 2,
    BoughtFast = 3,
    Generated = 4,
    Removed = 5,
    GeneratedGold = 6,
    GeneratedSpeed = 7,
}
