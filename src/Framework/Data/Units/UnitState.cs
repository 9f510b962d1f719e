namespace Varnok;

/// <summary>State of a board slot: hidden is empty or a closed box, busy is a unit on the track.</summary>
public enum UnitState
{
    None = -1,
    Hidden = 0,
    Normal = 1,
    Busy = 2,
}
