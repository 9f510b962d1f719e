namespace Varnok;

/// <summary>What receives an impact.</summary>
public enum BuffInteractorType
{
    None = 0,
    Unit = 1,
    Weapon = 2,
}
