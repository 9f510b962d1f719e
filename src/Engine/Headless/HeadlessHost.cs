using System.Diagnostics.CodeAnalysis;

namespace Varnok.Engine;

/// <summary>
/// The whole engine without window, graphics card and sound, for tests: frames of a fixed length, a scripted pointer
/// and keyboard, a clock and a language that can be set, and a data folder that goes with it.
/// <code>using var host = new HeadlessHost("merge"); host.Run(seconds: 2); host.Hand.Tap(300, 200);</code>
/// </summary>
public sealed class HeadlessHost : IDisposable
{
    private readonly GameInfo? _game;
    private readonly int _seed;
    private readonly bool _ownsFolder;

    /// <param name="game">A game to open with its first scene, by its name or the path of its folder; without one the world is empty.</param>
    /// <param name="profile">A folder with a player's files to start with; they are copied and stay as they are.</param>
    public HeadlessHost(string? game = null, int seed = 1, string? content = null, string? data = null, string? profile = null)
    {
        _seed = seed;
        _ownsFolder = data == null;
        var folder = data ?? Directory.CreateTempSubdirectory("varnok-").FullName;
        Device = new HeadlessDevice(folder, content ?? ContentFolders.FindRoot());
        _game = game == null ? null : GameInfo.Find(game, Device.ContentFolder);
        if (profile != null) DataFolder.Copy(profile, folder);
        Log.Written += Listen;
        Begin();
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

    /// <summary>Taps what has this name, and gives windows time to open and close.</summary>
    public void Tap(string name, double seconds = 0.6)
    {
        Hand.Tap(World.FindByName(name) ?? throw new InvalidOperationException($"there is no visible '{name}'"));
        Run(seconds);
    }

    /// <summary>Lets a time pass without frames, as when the machine sleeps, then runs one frame.</summary>
    public void Sleep(TimeSpan time) => StepOnce(time.TotalSeconds);

    /// <summary>Ends the game and starts it again on the same files, after a time, as the next start of the program does.</summary>
    public void Restart(TimeSpan away = default)
    {
        World.Quit();
        World.Close();
        Device.UtcNow += away;
        Begin();
    }

    public void Dispose()
    {
        World.Close();
        Log.Written -= Listen;
        if (_ownsFolder) Directory.Delete(Device.DataFolder, recursive: true);
    }

    [MemberNotNull(nameof(World), nameof(Hand))]
    private void Begin()
    {
        World = new World(Device, _seed);
        Hand = new ScriptedHand(World, () => Step());
        if (_game == null) return;
        World.Open(_game);
        World.Scenes.Load(_game.Scene);
    }

    private void StepOnce(double seconds)
    {
        Device.UtcNow += TimeSpan.FromSeconds(seconds);
        World.Step(seconds);
    }

    private void Listen(LogLine line)
    {
        // Without the object that wrote it: a long run would keep them all.
        lock (Lines) Lines.Add(line with { Context = null });
    }
}
