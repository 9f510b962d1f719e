namespace Varnok;

/// <summary>The kind of a power-up. No game uses it.</summary>
public enum BonusClass
{
    None = 0,
    Speed = 1,
    Radius = 2,
    X2 = 3,
    Plus10 = 4,
    Magnet = 5,
}
