namespace Varnok;

/// <summary>The part of the shop in which something is sold.</summary>
public enum ItemGroup
{
    None = 0,
    Weapons = 1,
    Items = 2,
    Consumables = 3,
}
