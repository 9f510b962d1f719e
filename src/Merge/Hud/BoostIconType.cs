namespace Varnok;

/// <summary>What a boost works on. No game uses it.</summary>
public enum BoostIconType
{
    None = 0,
    TimeLap = 1,
    TimeMoney = 2,
}
