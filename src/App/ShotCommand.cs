/*
 * Plays a game in frames of a sixtieth of a second, whatever time they really take, and moves the
 * device's clock along by hand. Run prepares the player's folder, the device and the session, then
 * lets frames pass, opens a page if asked, plays the script and takes the last picture. SteppedRun
 * stands between ScriptRunner and the session: script commands become its steps and pictures, and
 * it asks the runner for the speed. The exit code is 1 after a script fault or a logged error,
 * otherwise 0.
 */
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Runs a game by fixed steps and a script and writes pictures; the same call gives the same pictures.</summary>
internal sealed class ShotCommand : Command
{
    /// <summary>
    /// In seconds. The world, the device's clock and the sound log all count by it, so their times
    /// agree.
    /// </summary>
    private const double Frame = 1 / 60.0;

    public override string Name => "shot";

    protected override string Summary => $"""
        Runs a game with a fixed step, by a script if one is given, and writes a picture at the end.
        Fails on any logged error.

        {ScriptRunner.Language}
        """;

    public override IReadOnlyList<CommandOption> Options { get; } =
    [
        VariantOption,
        new("--data", "FOLDER", "where the player's files are; without it the run starts afresh and leaves nothing behind"),
        new("--profile", "FOLDER", "files to start with; they are copied and stay as they are"),
        new("--out", "FILE", "the last picture; shot.png unless the script takes its own"),
        new("--frames", "N", "frames to run before the script, or before the picture; 60 unless given"),
        new("--script", "FILE", "what the player does; - takes commands from standard input and answers each with \"ok\" or what is wrong"),
        new("--page", "NAME", "a page to open first"),
        SizeOption,
        SceneOption,
        SeedOption,
        new("--sounds", "FILE", "a log of all that would be heard, for tools/Sounds"),
        new("--time", "DATE", "date and time of the run's start, like 2030-06-12T09:00:00Z"),
        LanguageOption,
    ];

    public override int Run(Arguments options)
    {
        var content = ContentFolders.FindRoot();
        var game = GameInfo.Find(options.Text("--variant") ?? StandardGame, content);
        var file = options.Text("--script");
        var isLive = file == "-";
        // Read before the data folder is made and the window opens, so a wrong path ends the run
        // with neither.
        var script = file == null || isLive ? null : ReadScript(file);
        // With a script, live or from a file, there is no last picture unless --out asks for one;
        // without a script it is shot.png.
        var output = options.Text("--out") ?? (file == null ? "shot.png" : null);
        var frames = options.Number("--frames", 60);
        var seed = options.Number("--seed", 1);
        var (width, height) = options.Size(1920, 1080);

        var given = options.Text("--data");
        var data = given ?? Directory.CreateTempSubdirectory("varnok-").FullName;
        try
        {
            using var taken = Folders.Take(data, game);
            // The copy has to be done before the session opens the game, or the game would start
            // without these files.
            if (options.Text("--profile") is { } profile) DataFolder.Copy(profile, data);
            var device = new HeadlessDevice(data, content);
            if (options.Time() is { } time) device.UtcNow = time;
            if (options.Language() is { } language) device.Culture = language;

            // These close in reverse order: the session goes first, while the sound log and the
            // printer can still take what its end brings.
            using var log = new LogPrinter();
            using var sounds = options.Text("--sounds") is { } heard ? new SoundLog(heard, Frame) : null;
            using var session = new Session(game, device, seed, width, height, options.Text("--scene"), isFree: true);
            session.World.Audio.Output = sounds;
            session.Window.Renderer.WaitForPictures();
            var run = new SteppedRun(session, device);
            var runner = new ScriptRunner(session.World, frames => run.Step(frames), run.Save, session.Window.Resize);
            // Runner and run need each other, so this link is made afterwards. As a function it
            // gives the current value, and "speed 8" counts from the next frame.
            run.Speed = () => runner.Speed;
            var failed = false;
            try
            {
                run.Step(frames);
                if (options.Text("--page") is { } page)
                {
                    runner.Page(page);
                    // The page gets as many frames as the start had, so with --page the default is
                    // 60 before it and 60 after.
                    run.Step(frames);
                }

                if (script != null) runner.Run(file!, script);
                // Converse answers faults itself and only reports whether there were any, so they
                // don't reach the catch below.
                if (isLive) failed = !runner.Converse(Console.In, Console.Out);
            }
            catch (ScriptFault fault)
            {
                Console.Error.WriteLine(fault.Message);
                failed = true;
            }

            // Also reached after a script fault, so the picture shows where the script got stuck.
            if (output != null) run.Save(output);
            session.World.Quit();
            return failed || log.Errors > 0 ? 1 : 0;
        }
        finally
        {
            // Only a folder made here is deleted. The usings above belong to the try block, so
            // session and logs are closed by the time this runs.
            if (given == null) Directory.Delete(data, recursive: true);
        }
    }

    private static string ReadScript(string file) => File.Exists(file) ? File.ReadAllText(file) : throw new Fault($"There is no script {file}.");

    /// <summary>Frames of a fixed length, of which only some are drawn.</summary>
    private sealed class SteppedRun(Session session, HeadlessDevice device)
    {
        /// <summary>
        /// Runs on from one call to the next, so eight times "wait 1" at speed 8 draws one frame,
        /// not eight.
        /// </summary>
        private int _count;

        public Func<int> Speed { get; set; } = static () => 1;

        public void Step(int frames)
        {
            // At speed 8 the counts 0, 8, 16 and so on are drawn. The speed is a divisor and must
            // be at least 1, which ScriptRunner sees to.
            for (var i = 0; i < frames; i++) Step(_count++ % Speed() == 0, null);
        }

        /// <summary>
        /// A picture takes a frame of its own: the game moves on by one step, which is drawn at any
        /// speed and left out of the count.
        /// </summary>
        public void Save(string path)
        {
            if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
            Step(true, path);
        }

        /// <summary>
        /// The world steps in undrawn frames too. BeginFrame and EndFrame go in pairs around a
        /// drawn step, and the picture is taken between that step and EndFrame, so a path needs
        /// drawn to be true.
        /// </summary>
        private void Step(bool drawn, string? path)
        {
            device.UtcNow += TimeSpan.FromSeconds(Frame);
            if (drawn) session.Window.BeginFrame();
            // Only what is kept needs to be beautiful.
            session.World.Stage.IsDraft = path == null;
            session.World.Step(Frame, drawn);
            if (path != null) session.Window.SavePicture(path);
            if (drawn) session.Window.EndFrame();
        }
    }
}
