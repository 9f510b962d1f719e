namespace Varnok;

/// <summary>Names of the currencies in old records.</summary>
public enum ValutaName
{
    None = 0,
    Credits = 1,
    Expa = 2,
    Gold = 3,
    Point = 4,
    Money = 5,
}
