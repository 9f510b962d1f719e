namespace Varnok;

/// <summary>The unit in which a bonus is shown.</summary>
public enum Metric
{
    None = 0,
    Percent = 1,
    Time = 2,
    Level = 3,
    Count = 4,
    Seconds = 5,
    Hours = 6,
    Days = 7,
}
