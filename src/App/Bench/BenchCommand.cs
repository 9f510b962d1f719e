using System.Diagnostics;
using System.Globalization;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Measures what a game costs, beside a bare loop that draws the same quads in the same run.</summary>
internal sealed class BenchCommand : Command
{
    private const int Warm = 300;
    private const int Measured = 600;
    private const double Frame = 1 / 60.0;

    public override string Name => "bench";

    protected override string Summary => """
        Measures a game's main page, or its first scene where it has no pages: time and memory of a steady frame, the
        start, and a bare loop that draws the same quads.
        """;

    public override IReadOnlyList<Option> Options { get; } =
    [
        VariantOption, SizeOption, SceneOption,
        new("--profile", "FOLDER", "the player's files to start with; they stay as they are"),
        new("--page", "NAME", "a page to measure instead of the main one"),
        new("--moving", "N", "measures a made-up scene instead: N moving pictures with texts, beside a tenth of them"),
    ];

    public override int Run(Options options)
    {
        var content = ContentFolder.Find();
        var variant = Variant.Open(content, options.Text("--variant") ?? Variant.Standard);
        var (width, height) = options.Size(1920, 1080);
        var moving = options.Number("--moving", 0, 10);
        var data = Directory.CreateTempSubdirectory("varnok-").FullName;
        try
        {
            if (options.Text("--profile") is { } profile) Folders.Copy(profile, data);
            var device = new HeadlessDevice(data, content);
            using var log = new LogPrinter();
            using var session = new Session(variant, device, 1, width, height, options.Text("--scene"), isFree: true);
            var renderer = new KeepingRenderer(session.Window.Renderer);
            session.World.Renderer = renderer;
            Step(session, device);
            Print("first frame after the program's start", $"{(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");

            if (moving == 0 && (options.Text("--page") ?? (options.Has("--scene") ? null : variant.Page)) is { } page && session.World.OpenPage?.Invoke(page) != true) throw new Fault($"There is no page '{page}'.");
            if (moving > 0)
            {
                var few = Moving(session, device, renderer, moving / 10);
                var many = Moving(session, device, renderer, moving);
                Print("cost of ten times as many", $"{many / few:0.0} times");
            }
            else
            {
                Measure(session, device, renderer);
            }

            if (PrivateMemory() is { } memory) Print("private memory", memory);
            return log.Errors > 0 ? 1 : 0;
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    private static double Moving(Session session, HeadlessDevice device, KeepingRenderer renderer, int count)
    {
        foreach (var root in session.World.Roots) root.Destroy();
        MovingPictures.Create(count);
        Print("moving pictures with texts", $"{count}");
        return Measure(session, device, renderer);
    }

    /// <summary>Prints a scene's figures and gives the time of a whole frame.</summary>
    private static double Measure(Session session, HeadlessDevice device, KeepingRenderer renderer)
    {
        for (var i = 0; i < Warm; i++) Step(session, device);

        var draw = session.World.DrawStep;
        var (logic, drawing, whole, bytes) = (new double[Measured], new double[Measured], new double[Measured], new double[Measured]);
        long drawn = 0;
        session.World.DrawStep = () =>
        {
            var from = Stopwatch.GetTimestamp();
            draw?.Invoke();
            drawn = Stopwatch.GetTimestamp() - from;
        };
        var processor = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Measured; i++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            session.Window.BeginFrame();
            var before = Stopwatch.GetTimestamp();
            device.UtcNow += TimeSpan.FromSeconds(Frame);
            session.World.Step(Frame);
            var after = Stopwatch.GetTimestamp();
            session.Window.EndFrame();
            whole[i] = Milliseconds(Stopwatch.GetTimestamp() - start);
            logic[i] = Milliseconds(after - before - drawn);
            drawing[i] = whole[i] - logic[i];
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }

        processor = Environment.CpuUsage.TotalTime - processor;
        session.World.DrawStep = draw;
        var bare = new double[Measured];
        var bareProcessor = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Measured; i++)
        {
            var start = Stopwatch.GetTimestamp();
            session.Window.BeginFrame();
            if (renderer.Last != null) session.Window.Draw(renderer.Last);
            session.Window.EndFrame();
            bare[i] = Milliseconds(Stopwatch.GetTimestamp() - start);
        }

        bareProcessor = Environment.CpuUsage.TotalTime - bareProcessor;
        var (frame, loop) = (Median(whole), Median(bare));
        Print("quads, draw calls", $"{renderer.Last?.QuadCount ?? 0}, {renderer.Last?.Commands.Length ?? 0}");
        Print("frame: logic", $"{Median(logic):0.000} ms");
        Print("frame: drawing", $"{Median(drawing):0.000} ms");
        Print("frame: both", $"{frame:0.000} ms");
        Print("bare loop with the same quads", $"{loop:0.000} ms");
        Print("frame against the bare loop", $"{frame / loop:0.00} times");
        // All threads together, and the same on a busy machine as on an idle one.
        Print("processor time: frame, bare loop", $"{processor.TotalMilliseconds / Measured:0.000} ms, {bareProcessor.TotalMilliseconds / Measured:0.000} ms");
        Print("processor time against the bare loop", $"{processor / bareProcessor:0.00} times");
        Print("allocated per frame", $"{Median(bytes):0} bytes");
        return frame;
    }

    private static void Step(Session session, HeadlessDevice device)
    {
        device.UtcNow += TimeSpan.FromSeconds(Frame);
        session.Window.BeginFrame();
        session.World.Step(Frame);
        session.Window.EndFrame();
    }

    private static string? PrivateMemory()
    {
        if (!OperatingSystem.IsLinux()) return null;
        var line = File.ReadLines("/proc/self/status").FirstOrDefault(line => line.StartsWith("RssAnon:", StringComparison.Ordinal));
        return line == null ? null : $"{long.Parse(line[8..^2].Trim(), CultureInfo.InvariantCulture) / 1024} MB";
    }

    private static void Print(string name, FormattableString value) => Print(name, FormattableString.Invariant(value));

    private static void Print(string name, string value) => Console.WriteLine($"{name,-40} {value}");

    private static double Milliseconds(long ticks) => ticks * 1000.0 / Stopwatch.Frequency;

    private static double Median(double[] values)
    {
        Array.Sort(values);
        return values[values.Length / 2];
    }
}
