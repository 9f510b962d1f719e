namespace Varnok;

/// <summary>The tabs of the career window.</summary>
public enum CareerTabType
{
    Stats = 0,
    Glory = 1,
    Settings = 2,
}
