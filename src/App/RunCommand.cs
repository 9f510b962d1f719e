using System.Runtime.InteropServices;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Plays in a window.</summary>
internal sealed class RunCommand : Command
{
    public override string Name => "run";
    protected override string Summary => "Plays in a window until it is closed.";
    public override IReadOnlyList<CommandOption> Options { get; } = [VariantOption, DataOption, SizeOption, SceneOption, LanguageOption];

    public override int Run(Arguments options)
    {
        var content = ContentFolders.FindRoot();
        var game = GameInfo.Find(options.Text("--variant") ?? StandardGame, content);
        var (width, height) = options.Size(game.Width, game.Height);
        var language = options.Language();
        if (language != null) System.Globalization.CultureInfo.CurrentCulture = language;
        var data = options.Text("--data") ?? DataFolder.Default(game.Name);
        using var taken = Folders.Take(data, game);

        // Neither is disposed: a signal of the last moment still asks them.
        var stop = new CancellationTokenSource();
        var hasLeft = new ManualResetEventSlim();
        // A game that is ended from outside still saves.
        using var term = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        // The terminal was closed.
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Stop);

        using var log = new LogPrinter(forPlayer: true);
        var session = new Session(game, new SystemDevice(data, content), Environment.TickCount, width, height, options.Text("--scene"));
        using (session)
        {
            if (Environment.GetEnvironmentVariable("VARNOK_VIRTUAL_SCREEN") != null)
                Console.WriteLine("This machine has no display: the game runs on a virtual screen. For a picture of it: ./play shot --out picture.png");
            var loop = new WindowLoop(session.World, session.Window);
            if (game.Icon is { } icon) loop.Icon = session.World.Sprites.Get(icon);
            loop.Run(stop.Token);
            hasLeft.Set();
        }

        return session.World.Files.IsSaved ? 0 : 1;

        void Stop(PosixSignalContext signal)
        {
            stop.Cancel();
            // A start that reads from a disk that hangs never hears it: then the system ends the game.
            signal.Cancel = hasLeft.Wait(TimeSpan.FromSeconds(10));
        }
    }
}
