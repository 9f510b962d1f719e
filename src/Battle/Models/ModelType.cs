namespace Varnok;

/// <summary>What a model is of.</summary>
public enum ModelType
{
    None = 0,
    Unit = 1,
    Weapon = 2,
    Item = 3,
}
