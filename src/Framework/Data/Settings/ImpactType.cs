namespace Varnok;

/// <summary>How an impact changes its target over time.</summary>
public enum ImpactType
{
    None = 0,
    Permanent = 1,
    Periodic = 2,
    Timer = 3,
}
