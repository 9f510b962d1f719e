namespace Varnok;

/// <summary>What happens at a point of a way.</summary>
public enum WaypointType
{
    None = 0,
    Finish = 1,
    Start = 2,
    Stop = 3,
}
