namespace Varnok;

/// <summary>The kind of a closed box.</summary>
public enum UnitBoxType
{
    Usual = 0,
    Shop = 1,
    Gold = 2,
    Speed = 3,
}
