using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Watches each frame as a player feels it, drawn and shown, and keeps the longest with its cause.</summary>
internal sealed partial class WatchedFrames
{
    /// <summary>A frame longer than this misses a picture of the screen.</summary>
    public const double Felt = 1000 / 60.0;

    private const int ThreadClock = 3;

    private readonly FrameWork _work = new();
    private readonly List<double> _logic = [];
    private readonly List<(double Own, string Cause)> _heavy = [];
    private string _cause = "";

    public int Count => _logic.Count;

    /// <summary>Milliseconds of the longest frame.</summary>
    public double Longest { get; private set; }

    /// <summary>Frames that a player feels.</summary>
    public int Long { get; private set; }

    /// <summary>Those among them in which the game's own thread worked so long: a busy machine adds none.</summary>
    public int LongByWork => _heavy.Count;

    /// <summary>Frames that would be felt even if drawing took no time.</summary>
    public int LongUndrawn => _logic.Count(static time => time > Felt);

    /// <summary>The causes of the frames that are long by work, the longest first.</summary>
    public IEnumerable<string> HeavyCauses => _heavy.OrderByDescending(static frame => frame.Own).Select(static frame => frame.Cause);

    /// <summary>Runs a frame, which gives the milliseconds of its logic.</summary>
    public void Add(Func<double> step)
    {
        _work.BeginFrame();
        WorkLog.Listener = _work;
        var (start, used) = (Stopwatch.GetTimestamp(), OwnTime());
        var logic = step();
        var (passed, own) = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, OwnTime() - used);
        WorkLog.Listener = null;
        _logic.Add(logic);
        if (passed > Felt) Long++;
        if (own <= Felt && passed <= Longest) return;
        var cause = string.Create(CultureInfo.InvariantCulture, $"frame {Count}, {own:0.0} ms of work: {_work.Causes()}");
        if (own > Felt) _heavy.Add((own, cause));
        if (passed > Longest) (Longest, _cause) = (passed, cause);
    }

    /// <summary>The longest frame in words.</summary>
    public string Cause => _cause;

    /// <summary>What 99 of 100 frames stay below without drawing, among the last ones.</summary>
    public double MostLogic(int last)
    {
        var times = _logic.TakeLast(last).Order().ToList();
        return times.Count == 0 ? 0 : times[times.Count * 99 / 100];
    }

    /// <summary>Milliseconds for which this thread had a processor.</summary>
    private static double OwnTime()
    {
        if (!OperatingSystem.IsLinux() || ReadClock(ThreadClock, out var time) != 0) return 0;
        return (time.Seconds * 1000.0) + (time.Nanoseconds / 1e6);
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment time);

    private struct Moment
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
