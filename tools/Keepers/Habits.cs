namespace Varnok.Keepers;

/// <summary>How somebody plays.</summary>
/// <param name="Name">As the command line calls it.</param>
/// <param name="First">Minutes of the first visit.</param>
/// <param name="Day">Hours of the day and minutes of each further visit.</param>
/// <param name="Pause">Seconds between two things that are done.</param>
/// <param name="Taps">Taps on the best creature in between.</param>
/// <param name="Watches">Looks at advertisements for doubled coins and chests.</param>
public sealed record Habits(string Name, double First, (double Hour, double Minutes)[] Day, double Pause, double Taps, bool Watches)
{
    public static readonly Habits[] All =
    [
        new("quick", 20, [(8, 8), (13, 10), (18, 12), (22, 10)], 0.8, 2, true),
        new("slow", 15, [(8, 5), (13, 5), (18, 8), (22, 6)], 1.6, 1, false),
        // Takes whatever can be paid at once, so never saves for anybody larger.
        new("hasty", 16, [(18, 15)], 0.3, 0.2, false),
        new("evening", 25, [(20, 45)], 1, 1, false),
    ];
}
