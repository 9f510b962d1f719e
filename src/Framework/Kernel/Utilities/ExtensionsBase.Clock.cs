using Varnok.Engine;

namespace Varnok;

/// <summary>The clock of records and timers: read from the device once a frame, so that a frame has one "now".</summary>
public static partial class ExtensionsBase
{
    private static readonly PerWorld<Reading?> LastReading = new();

    /// <summary>Seconds since 1970 in universal time. A forced reading becomes the frame's time for all that ask later.</summary>
    public static double CurrentTime(bool force)
    {
        var world = World.Current;
        if (!force && LastReading.Value is { } last && last.FrameTime == world.Time.Now) return last.Time;
        var time = GetTimestamp(world.Device.UtcNow);
        LastReading.Value = new Reading(world.Time.Now, time);
        return time;
    }

    /// <summary>Seconds from 1970 to what a clock shows; no time zone is converted.</summary>
    public static double GetTimestamp(DateTime time) => (time - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Frame time is scaled: while the game stands still, so does this clock.</summary>
    private readonly record struct Reading(double FrameTime, double Time);
}
