namespace Varnok.Engine;

/// <summary>
/// The whole engine without window, graphics card and sound, for tests: frames of a fixed length, a scripted pointer
/// and keyboard, a clock and a language that can be set, and a data folder that goes with it.
/// <code>using var host = new HeadlessHost(); host.Step(); host.Hand.Tap(300, 200);</code>
/// </summary>
public sealed class HeadlessHost : IDisposable
{
    private readonly int _seed;
    private readonly bool _ownsFolder;

    public HeadlessHost(int seed = 1, string? content = null, string? data = null)
    {
        _seed = seed;
        _ownsFolder = data == null;
        var folder = data ?? Directory.CreateTempSubdirectory("varnok-").FullName;
        Device = new HeadlessDevice(folder, content ?? ContentFolders.FindRoot());
        Log.Written += Listen;
        World = new World(Device, seed);
        Hand = new ScriptedHand(World, () => Step());
    }

    public HeadlessDevice Device { get; }
    public World World { get; private set; }

    /// <summary>Taps, drags and types.</summary>
    public ScriptedHand Hand { get; private set; }

    /// <summary>Every line of the log since the start.</summary>
    public List<LogLine> Lines { get; } = [];

    /// <summary>Texts of the errors that were logged.</summary>
    public IEnumerable<string> Errors => Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    /// <summary>Runs frames of a sixtieth of a second.</summary>
    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) StepOnce(1 / 60.0);
    }

    /// <summary>Runs frames until this many seconds have passed.</summary>
    public void Run(double seconds) => Step((int)Math.Ceiling(seconds * 60));

    /// <summary>Lets a time pass without frames, as when the machine sleeps, then runs one frame.</summary>
    public void Sleep(TimeSpan time) => StepOnce(time.TotalSeconds);

    /// <summary>Ends the game and starts a new one on the same files, as the next start of the program does.</summary>
    public void Restart()
    {
        World.Quit();
        World.Close();
        World = new World(Device, _seed);
        Hand = new ScriptedHand(World, () => Step());
    }

    public void Dispose()
    {
        World.Close();
        Log.Written -= Listen;
        if (_ownsFolder) Directory.Delete(Device.DataFolder, recursive: true);
    }

    private void StepOnce(double seconds)
    {
        Device.UtcNow += TimeSpan.FromSeconds(seconds);
        World.Step(seconds);
    }

    private void Listen(LogLine line)
    {
        lock (Lines) Lines.Add(line);
    }
}
