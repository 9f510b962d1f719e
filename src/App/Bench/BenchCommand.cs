/*
 * Measures in a fixed order and prints each figure as it comes: the start, a battle where the game
 * has a script for one, watched play, a steady frame and at last the growth of memory. These
 * stages share one session over a temporary data folder, so each finds the world as the last one
 * left it. MeasuredRun steps and times the frames, while FrameWork and WatchedFrames name what
 * made them long. With --moving the made-up scene takes the place of all that follows the start,
 * and with --bare the process runs only the bare loop.
 */
using System.Diagnostics;
using System.Globalization;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Measures what a game costs, beside a bare loop that draws the same quads in the same run.</summary>
internal sealed class BenchCommand : Command
{
    /// <summary>Folder of a game's content with the player's files that a measurement starts with.</summary>
    private const string Profile = "bench";

    /// <summary>File in it with the script that leads into a battle.</summary>
    private const string Battle = "battle.txt";

    /// <summary>As long as a match of the arena.</summary>
    private const int BattleSeconds = 120;

    /// <summary>So many things of the start are named.</summary>
    private const int StartCauses = 8;

    private const int WorkCauses = 10;

    /// <summary>
    /// The window while battle and watch run, unless --size is given. The help of --watch names the
    /// same numbers, so both change together.
    /// </summary>
    private const int SeenWidth = 1280;
    private const int SeenHeight = 720;

    /// <summary>
    /// BareLoop.Measure starts the program again with this word and --bare, so a new name must be
    /// carried over there.
    /// </summary>
    public override string Name => "bench";

    protected override string Summary => """
        Measures a game: the start, the frames that a player would feel, each with its cause, the begin of a battle where
        there is one, time and memory of a steady frame, and how memory grows while somebody plays.
        """;

    public override IReadOnlyList<CommandOption> Options { get; } =
    [
        VariantOption, SizeOption, SceneOption,
        new("--profile", "FOLDER", $"the player's files to start with; they stay as they are. Without it: those in content/VARIANT/{Profile}"),
        new("--page", "NAME", "a page to measure instead of the main one"),
        new("--watch", "MINUTES", "how long to look for frames that one feels, all of them drawn at 1280 x 720; 10 unless given"),
        new("--play", "MINUTES", "how long to play at eightfold speed; 60 unless given"),
        new("--people", "N", "how many people walk in a scene that has some: the town of the gallery"),
        new("--quality", "LEVEL", "0 draws plainly and fast, 2 as beautifully as it goes; 2 unless given"),
        new("--moving", "N", "measures a made-up scene instead: N moving pictures with texts, and a tenth of them, beside a bare loop sorted by hand"),
        new("--bare", "N", "only that loop"),
    ];

    public override int Run(Arguments options)
    {
        var content = ContentFolders.FindRoot();
        var game = GameInfo.Find(options.Text("--variant") ?? StandardGame, content);
        var (width, height) = options.Size(1920, 1080);
        // At least 10, because a tenth of it is measured first: 10 gives runs of 1 and 10
        // pictures. Left out it is 0, which means the usual measurement.
        var moving = options.Number("--moving", 0, 10);
        var minutes = options.Number("--play", 60);
        // Must come before anything is printed: BareLoop.Measure reads the first two words of this
        // process's output as its numbers.
        if (options.Has("--bare"))
        {
            BareLoop.Run(options.Number("--bare", 0), width, height);
            return 0;
        }

        var data = Directory.CreateTempSubdirectory("varnok-").FullName;
        try
        {
            // The player's files are copied and the game works on the copy, which is deleted in
            // the end even after a fault. A named profile goes before the game's own; without
            // either the game starts with an empty folder.
            var own = Path.Combine(game.Folder, Profile);
            if (options.Text("--profile") is { } profile) DataFolder.Copy(profile, data);
            else if (Directory.Exists(own)) DataFolder.Copy(own, data);
            var device = new HeadlessDevice(data, content);
            using var log = new LogPrinter();
            // Listens before the session is made, so that the whole start counts as one long frame
            // whose causes can be named.
            var work = new FrameWork();
            work.BeginFrame();
            WorkLog.Listener = work;
            using var session = new Session(game, device, 1, width, height, options.Text("--scene"), isFree: true);
            var run = new MeasuredRun(session, device);
            run.Start();
            WorkLog.Listener = null;
            Print("first playable frame after the start", $"{SinceStart():0} ms");
            Print("  " + work.Causes(StartCauses));
            if (moving > 0)
            {
                Moving(run, moving / 10, width, height);
                Moving(run, moving, width, height);
                return log.Errors > 0 ? 1 : 0;
            }

            if (!options.Has("--size")) session.Window.Resize(SeenWidth, SeenHeight);
            if (File.Exists(Path.Combine(own, Battle))) Fight(run, session, File.ReadAllText(Path.Combine(own, Battle)));
            if (options.Number("--watch", 10) is > 0 and var watched) Watch(run, watched);
            // Only from here on do the wanted size and --quality hold; battle and watch are over
            // by then.
            session.Window.Resize(width, height);
            session.World.Stage.IsDraft = false;
            session.World.Window.Quality = options.Number("--quality", 2);

            if (options.Has("--people")) Fill(run, options.Number("--people", 0));
            // A page named by the user wins. A scene of its own is measured without a page, since
            // Rest opens none when this is null.
            run.Page = options.Text("--page") ?? (options.Has("--scene") ? null : game.Page);
            Print(run.Measure());
            if (OperatingSystem.IsLinux())
            {
                Print("private memory", $"{PrivateMemory():0} MB");
                if (minutes > 0) Play(run, minutes);
            }

            return log.Errors > 0 ? 1 : 0;
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    /// <summary>Lets people come, and tells how long the frames took in which they did.</summary>
    private static void Fill(MeasuredRun run, int count)
    {
        var life = run.World.Find<TownLife>() ?? throw new Fault("This scene has no people.");
        life.PeopleCount = count;
        var longest = 0.0;
        // A frame runs before IsFull is first asked, so the new count has been seen by then.
        do longest = Math.Max(longest, run.StepUnseen());
        while (!life.IsFull);
        Print("longest frame while they came, undrawn", $"{longest:0.0} ms");
    }

    /// <summary>The bare loop runs before and after, and its better time counts: the machine may be busy with other things.</summary>
    private static void Moving(MeasuredRun run, int count, int width, int height)
    {
        // The second call would otherwise draw its pictures on top of those of the first.
        foreach (var root in World.Current.Roots) root.Destroy();
        MovingPictures.Create(count);
        Print("moving pictures with texts", $"{count}");
        var before = BareLoop.Measure(count, width, height);
        var figures = run.Measure();
        var after = BareLoop.Measure(count, width, height);
        // Each figure takes its own minimum, so they may come from different runs: 4.0 and 5.0 ms
        // before, 3.8 and 5.2 ms after give 3.8 and 5.0.
        var (frame, processor) = (Math.Min(before.Frame, after.Frame), Math.Min(before.Processor, after.Processor));
        Print("quads, draw calls", $"{figures.Quads}, {figures.Calls}");
        Print("frame: logic", $"{figures.Logic:0.000} ms");
        Print("frame: logic and drawing", $"{figures.Frame:0.000} ms");
        Print("bare loop of its own process", $"{frame:0.000} ms");
        Print("frame against the bare loop", $"{figures.Frame / frame:0.00} times");
        Print("processor time against the bare loop", $"{figures.Processor / processor:0.00} times");
    }

    /// <summary>Plays as a player does, with taps and drags, and looks at every frame after the first ten seconds.</summary>
    private static void Watch(MeasuredRun run, int minutes)
    {
        var frames = new WatchedFrames();
        var hand = new RestlessHand(run.World, () => run.Step());
        // These steps bypass the watched frames, so what happens only at first is not counted. The
        // second hand begins the same random sequence anew.
        hand.Play(10, speed: 1);
        new RestlessHand(run.World, () => frames.Add(run.Step)).Play(minutes * 60, speed: 1);
        Print($"frames over 16.7 ms in {minutes} minutes of play", $"{frames.Long}, {frames.LongByWork} of them by the game's own work");
        Print(frames);
    }

    /// <summary>Goes into a battle by the game's script and lets it run to its end.</summary>
    private static void Fight(MeasuredRun run, Session session, string script)
    {
        // Ten seconds at 60 frames each, run before anything is watched.
        for (var i = 0; i < 600; i++) run.Step();
        var frames = new WatchedFrames();
        Action<int> step = count =>
        {
            for (var i = 0; i < count; i++) frames.Add(run.Step);
        };
        new ScriptRunner(run.World, step, static _ => { }, session.Window.Resize).Run(Battle, script);
        // Printed before the battle runs on, so it covers only the script's frames. Longest is not
        // reset, so the later figure covers script and battle together.
        Print("longest frame at the start of a battle", $"{frames.Longest:0.0} ms");
        Print("  " + frames.Cause);
        step(BattleSeconds * 60);
        // 1800 frames are 30 seconds at 60 a second.
        Print("99 of 100 frames, undrawn, its last 30 s", $"{frames.MostLogic(1800):0.0} ms");
        Print("longest frame of the battle", $"{frames.Longest:0.0} ms");
        Print("  " + frames.Cause);
    }

    private static void Print(WatchedFrames frames)
    {
        Print("99 of 100 frames, undrawn", $"{frames.MostLogic(frames.Count):0.0} ms; {frames.LongUndrawn} over 16.7 ms");
        Print("longest frame", $"{frames.Longest:0.0} ms");
        Print("  " + frames.Cause);
        // Work is read from Linux's clock of the thread; elsewhere it is 0 and this list stays
        // out.
        if (frames.LongByWork > 0) Print("longest by the game's own work");
        foreach (var cause in frames.HeavyCauses.Take(WorkCauses)) Print("  " + cause);
    }

    private static void Print(string line) => Console.WriteLine(line);

    /// <summary>The first tenth of the time opens most windows once; what that takes stays.</summary>
    private static void Play(MeasuredRun run, int minutes)
    {
        var hand = new RestlessHand(run.World, () => run.StepUnseen());
        // Seconds of the game's time: 60 minutes give 360 here and 3240 below, which at eightfold
        // speed are 2700 and 24300 frames.
        hand.Play(minutes * 6);
        var before = AtRest(run);
        hand.Play(minutes * 54);
        var after = AtRest(run);
        Print($"private memory after {minutes} minutes of play", $"{after:0} MB");
        Print("  grown since the first tenth of them", $"{after - before:0.0} MB");
    }

    private static double AtRest(MeasuredRun run)
    {
        // Rest comes first, so that what it lets go is collected too. What remains is memory still
        // held, not garbage awaiting a collection.
        run.Rest();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        return PrivateMemory();
    }

    private static void Print(in Figures figures)
    {
        Print("quads, draw calls", $"{figures.Quads}, {figures.Calls}");
        if (figures.Bodies > 0) Print("bodies, triangles, draw calls", $"{figures.Bodies}, {figures.Triangles}, {figures.Runs}");
        Print("frame: logic", $"{figures.Logic:0.000} ms");
        Print("frame: logic and drawing", $"{figures.Frame:0.000} ms");
        Print("bare loop with the same quads", $"{figures.Bare:0.000} ms");
        // Above 1 the game costs more than drawing its last list again: 6 ms against 4 ms print
        // 1.50.
        Print("frame against the bare loop", $"{figures.Frame / figures.Bare:0.00} times");
        // All threads together, and nearly the same on a busy machine as on an idle one.
        Print("processor time: frame, bare loop", $"{figures.Processor:0.000} ms, {figures.BareProcessor:0.000} ms");
        Print("processor time against the bare loop", $"{figures.Processor / figures.BareProcessor:0.00} times");
        Print("allocated per frame", $"{figures.Allocated:0} bytes");
    }

    /// <summary>
    /// Counts from the start of the process, so loading the runtime is in it. Both times are local.
    /// </summary>
    private static double SinceStart() => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;

    /// <summary>Megabytes that only this process uses, as Linux tells them.</summary>
    private static double PrivateMemory()
    {
        var line = File.ReadLines("/proc/self/status").First(static line => line.StartsWith("RssAnon:", StringComparison.Ordinal));
        // Cuts the label's eight characters and the unit kB at the end: 204800 kB become 200 MB.
        return long.Parse(line[8..^2].Trim(), CultureInfo.InvariantCulture) / 1024.0;
    }

    /// <summary>
    /// Takes the value unformatted, so that numbers get a decimal point whatever the system's
    /// language. Names are padded to 42 characters to line up the values.
    /// </summary>
    private static void Print(string name, FormattableString value) => Console.WriteLine($"{name,-42} {FormattableString.Invariant(value)}");
}
