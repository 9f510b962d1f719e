namespace Varnok;

/// <summary>How a player makes room on a full board.</summary>
public enum WayOut
{
    /// <summary>Two ships lie there that can merge.</summary>
    Merge,

    /// <summary>One of the two is at sea.</summary>
    CallBack,

    /// <summary>No two can merge: one has to go.</summary>
    Bin,
}

/// <summary>Finds the way out of a full board.</summary>
public static class WayOuts
{
    public static WayOut GetWayOut(this DataSlots slots) =>
        slots.GetPair(UnitState.Normal, UnitState.Hidden) != null ? WayOut.Merge
        : slots.GetPair(UnitState.Normal, UnitState.Hidden, UnitState.Busy) != null ? WayOut.CallBack
        : WayOut.Bin;
}
