namespace Varnok;

/// <summary>Whether a cycle of a tween comes back.</summary>
public enum TweenMode
{
    PingPong = 0,
    OneWay = 1,
}
