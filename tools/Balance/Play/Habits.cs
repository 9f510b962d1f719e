namespace Varnok.Balance;

/// <summary>How somebody plays.</summary>
public sealed record Habits(string Name, double FirstMinutes, params (double Hour, double Minutes)[] Day)
{
    /// <summary>Seconds for a tap; a drag takes twice as long.</summary>
    public double Tap { get; init; } = 0.6;

    /// <summary>Seconds between two looks at what the menus offer.</summary>
    public double Errands { get; init; } = 120;

    /// <summary>Seconds between two visits to the shop. In between the button beside the board has to do.</summary>
    public double Shop { get; init; } = 120;

    /// <summary>Watches an advertisement wherever one is offered.</summary>
    public bool Watches { get; init; }

    /// <summary>Lets a boost run whenever one can be had.</summary>
    public bool Boosts { get; init; }

    /// <summary>Knows at first only what the captain's lessons have told, and learns the rest from what the screen says.</summary>
    public bool IsNew { get; init; }

    /// <summary>What gems are saved for.</summary>
    public string Warp { get; init; } = "timeWarps.1h";

    /// <summary>Raises the income with boosts before hours of it are bought.</summary>
    public bool IsClever { get; init; }

    public static Habits Hasty { get; } = new("hasty", 10, (8, 4), (12.5, 6), (17, 4), (21, 8)) { Boosts = true };

    public static Habits Patient { get; } = new("patient", 60, (9, 30), (15, 20), (20, 45)) { Tap = 0.5, Shop = 60, Warp = "timeWarps.24h", IsClever = true };

    public static Habits Watcher { get; } = new("watcher", 20, (8, 10), (12, 10), (16, 10), (19, 15), (22, 15)) { Watches = true, Boosts = true, Warp = "timeWarps.4h" };

    public static Habits Newcomer { get; } = new("newcomer", 20, (12, 10), (20, 20)) { Tap = 0.8, IsNew = true };

    public static Habits[] All => [Hasty, Patient, Watcher, Newcomer];
}
