namespace Varnok.Gardeners;

/// <summary>How somebody plays.</summary>
/// <param name="Name">As the command line calls it.</param>
/// <param name="First">Minutes of the first visit.</param>
/// <param name="Day">Hours of the day and minutes of each further visit.</param>
/// <param name="Pause">Seconds between two looks for something to buy.</param>
/// <param name="Watches">Looks at advertisements for weather, boxes and doubled gold.</param>
public sealed record Habits(string Name, double First, (double Hour, double Minutes)[] Day, double Pause, bool Watches)
{
    public static readonly Habits[] All =
    [
        new("quick", 15, [(8, 6), (13, 8), (18, 10), (22, 8)], 1, true),
        new("slow", 15, [(8, 5), (13, 5), (18, 8), (22, 6)], 4, false),
        new("evening", 25, [(20, 45)], 2, false),
    ];
}
