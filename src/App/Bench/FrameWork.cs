using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Adds up what each part of a frame took by itself, so that a long one can name its cause.</summary>
internal sealed class FrameWork : IWorkListener
{
    private const int Named = 3;
    private const double LeastShown = 0.5;

    private readonly int _thread = Environment.CurrentManagedThreadId;
    private readonly Stack<(long Start, double Inner)> _open = new();
    private readonly Dictionary<(string What, object? Thing), double> _times = [];
    private TimeSpan _garbage;
    private int[] _collections = [];
    private TimeSpan _compiling;

    /// <summary>Forgets the last frame.</summary>
    public void BeginFrame()
    {
        _open.Clear();
        _times.Clear();
        (_garbage, _compiling) = (GC.GetTotalPauseDuration(), JitInfo.GetCompilationTime(currentThread: true));
        _collections = Collections();
    }

    public void Begin()
    {
        if (Environment.CurrentManagedThreadId == _thread) _open.Push((Stopwatch.GetTimestamp(), 0));
    }

    public void End(string what, object? thing)
    {
        if (Environment.CurrentManagedThreadId != _thread || !_open.TryPop(out var work)) return;
        var whole = Stopwatch.GetElapsedTime(work.Start).TotalMilliseconds;
        if (_open.TryPop(out var outer)) _open.Push(outer with { Inner = outer.Inner + whole });
        object? key = thing is Component ? thing.GetType() : thing is Delegate step ? step.Method : thing;
        _times[(what, key)] = _times.GetValueOrDefault((what, key)) + whole - work.Inner;
    }

    /// <summary>What took longest in this frame, from the greatest on.</summary>
    public string Causes(int named = Named)
    {
        var times = _times.Select(static entry => (Text: $"{entry.Key.What} {Name(entry.Key.Thing)}".TrimEnd(), Time: entry.Value)).ToList();
        // Both happen within something else, which then says more than it did.
        var generation = Collections().Zip(_collections).ToList().FindLastIndex(static counts => counts.First > counts.Second);
        times.Add(($"of it collecting garbage of generation {generation}", (GC.GetTotalPauseDuration() - _garbage).TotalMilliseconds));
        times.Add(("of it compiling code", (JitInfo.GetCompilationTime(currentThread: true) - _compiling).TotalMilliseconds));
        var longest = times.Where(static entry => entry.Time >= LeastShown).OrderByDescending(static entry => entry.Time).Take(named);
        return string.Join("; ", longest.Select(static entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Text} {entry.Time:0.0} ms"))) is { Length: > 0 } text
            ? text
            : "nothing in the game: the machine or its graphics";
    }

    /// <summary>How often each generation was collected. A collection of a higher one counts for all below it.</summary>
    private static int[] Collections() => [GC.CollectionCount(0), GC.CollectionCount(1), GC.CollectionCount(2)];

    private static string? Name(object? thing) => thing is System.Reflection.MemberInfo member ? member.Name : thing?.ToString();
}
