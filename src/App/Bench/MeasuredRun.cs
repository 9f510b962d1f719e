using System.Diagnostics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>A game whose frames have a fixed length, as fast as they go, and what they cost.</summary>
internal sealed class MeasuredRun
{
    private const int Resting = 660;
    private const int Least = 60;
    private const int Most = 600;

    /// <summary>The bare loop draws one frame after so many of the game.</summary>
    private const int Turn = 4;

    private const double Frame = 1 / 60.0;

    private static readonly TimeSpan Longest = TimeSpan.FromSeconds(6);

    private readonly Session _session;
    private readonly HeadlessDevice _device;
    private readonly KeepingRenderer _renderer;

    public MeasuredRun(Session session, HeadlessDevice device)
    {
        (_session, _device) = (session, device);
        _renderer = new KeepingRenderer(session.Window.Renderer);
        World.Renderer = _renderer;
    }

    public World World => _session.World;

    /// <summary>The page that is measured, if the game has any.</summary>
    public string? Page { get; set; }

    /// <summary>Runs as for a player until the game can be played and all that it shows is there.</summary>
    public void Start()
    {
        var loop = new WindowLoop(World, _session.Window);
        do loop.Step();
        while (World.IsLoading);
        do loop.Step();
        while (_session.Window.Renderer.IsWaiting);
        World.Window.FrameRate = 0;
        // Whoever changes the settings now must not change the measurement's window.
        World.Window = new HeadlessWindow(World);
    }

    /// <summary>Goes to the measured page and waits until pictures that nobody sees any more are let go.</summary>
    public void Rest()
    {
        for (var i = 0; i < Resting; i++)
        {
            // What greets the player would lie over the page.
            if (Page != null && i % 60 == 0 && World.OpenPage?.Invoke(Page) != true) throw new Fault($"There is no page '{Page}'.");
            StepUnseen();
        }
    }

    /// <summary>Game and bare loop take turns, so that both find the machine equally busy.</summary>
    public Figures Measure()
    {
        Rest();
        var (logic, frame, allocated, bare) = (new List<double>(Most), new List<double>(Most), new List<double>(Most), new List<double>(Most / Turn));
        var (processor, bareProcessor) = (TimeSpan.Zero, TimeSpan.Zero);
        var began = Stopwatch.GetTimestamp();
        for (var i = 0; i < Least || (i < Most && Stopwatch.GetElapsedTime(began) < Longest); i++)
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var used = Environment.CpuUsage.TotalTime;
            var start = Stopwatch.GetTimestamp();
            logic.Add(Step());
            frame.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            processor += Environment.CpuUsage.TotalTime - used;
            allocated.Add(GC.GetAllocatedBytesForCurrentThread() - bytes);
            if (i % Turn != 0) continue;

            used = Environment.CpuUsage.TotalTime;
            start = Stopwatch.GetTimestamp();
            _session.Window.BeginFrame();
            if (_renderer.Last != null) _session.Window.Draw(_renderer.Last);
            _session.Window.EndFrame();
            bare.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            bareProcessor += Environment.CpuUsage.TotalTime - used;
        }

        return new Figures(
            _renderer.Last?.QuadCount ?? 0, _renderer.Last?.Commands.Length ?? 0, _renderer.Last?.Stage.BodyCount ?? 0, _renderer.Last?.Stage.Triangles ?? 0, _renderer.Last?.Stage.Runs.Length ?? 0,
            Median(logic), Median(frame), Median(bare),
            processor.TotalMilliseconds / frame.Count, bareProcessor.TotalMilliseconds / bare.Count, Median(allocated));
    }

    /// <summary>Runs a frame and makes all that it shows, but puts only one in sixty on the screen.</summary>
    public double StepUnseen()
    {
        var start = Stopwatch.GetTimestamp();
        _renderer.IsIdle = World.Time.Frame % 60 != 0;
        if (_renderer.IsIdle)
        {
            _device.UtcNow += TimeSpan.FromSeconds(Frame * World.Time.Scale);
            _session.Window.Renderer.BeginFrame();
            World.Step(Frame);
        }
        else
        {
            Step();
        }

        _renderer.IsIdle = false;
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Runs and shows a frame and gives the milliseconds of its logic.</summary>
    public double Step()
    {
        _device.UtcNow += TimeSpan.FromSeconds(Frame * World.Time.Scale);
        _session.Window.BeginFrame();
        var start = Stopwatch.GetTimestamp();
        World.Step(Frame);
        var logic = Stopwatch.GetElapsedTime(start) - World.UI.DrawingTime;
        _session.Window.EndFrame();
        return logic.TotalMilliseconds;
    }

    private static double Median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }
}
