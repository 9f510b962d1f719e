namespace Varnok;

/// <summary>How a way is followed once its end is reached.</summary>
public enum PatrolMode
{
    PingPong = 0,
    Cycle = 1,
    OneWay = 2,
    Random = 3,
}
