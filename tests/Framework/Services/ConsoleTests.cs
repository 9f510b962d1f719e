/*
 * Drives the in-game console by simulated keys and checks the commands it sends, its history, its
 * hints and its log view. The constructor creates the console from its template and subscribes a
 * listener, which receives the recognised commands as cheat messages. Back quote opens and closes
 * the window, and the tests read the text fields to see the result.
 */
using Varnok.CONSOLE;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Services;

public sealed class ConsoleTests : IDisposable
{
    private readonly HeadlessHost _host;
    private readonly RealtimeConsole _console;
    private readonly Listener _ear = new();

    public ConsoleTests()
    {
        // Types are registered before the template that uses them is created.
        ContentTypes.Register(typeof(StaticBehaviour).Assembly);
        _host = new HeadlessHost();
        _console = _host.World.Templates.Create<RealtimeConsole>("SystemInstantiator/Development");
        _console.AddSubscriber(_ear);
        _host.Step();
    }

    private string Lines => _console.lines!.Value;
    private string Typed => _console.field!.Value;

    /// <summary>
    /// Unpacks each message into command, number and text; a value that is missing becomes its
    /// default.
    /// </summary>
    private IEnumerable<(Cheat, float, string?)> Heard =>
        _ear.Heard.Select(static heard => (heard.Parameters.Get<Cheat>(), heard.Parameters.Get<float>(), heard.Parameters.Str()));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void CommandsAreSentAndWrittenDown()
    {
        Enter("slomo 0.5", "SetMap two", "none", "foo 1", "");
        // Names match regardless of case. An argument that is no number is passed as text with 0
        // as the number, and the unknown and empty lines send nothing.
        Assert.Equal([(Cheat.Slomo, 0.5f, ""), (Cheat.SetMap, 0, "two")], Heard);
        Assert.Contains("[09:00:00] </color>slomo 0.5<color=lime> - done</color>", Lines);
        Assert.Contains("none<color=red> - not found!</color>", Lines);
        Assert.Contains("foo 1<color=red> - not found!</color>", Lines);
    }

    [Fact]
    public void CommandsCanBeCalledUpAgain()
    {
        Enter("slomo 1", "foo");
        // Enter leaves the window open, so two presses close and reopen it; the history has to
        // survive that.
        _host.Hand.Press(Key.BackQuote);
        _host.Hand.Press(Key.BackQuote);
        var seen = new List<string>();
        foreach (var key in (Key[])[Key.Up, Key.Up, Key.Up, Key.Down])
        {
            _host.Hand.Press(key);
            seen.Add(Typed);
        }

        // Up starts at the latest command and wraps round after the oldest.
        Assert.Equal(["foo", "slomo 1", "foo", "slomo 1"], seen);
    }

    [Fact]
    public void HintsCompleteWhatWasBegun()
    {
        _host.Hand.Press(Key.BackQuote);
        _host.Hand.Type("slomo");
        var seen = new List<string>();
        for (var i = 0; i < 6; i++)
        {
            _host.Hand.Press(Key.Tab);
            seen.Add(Typed);
        }

        // The bare command comes first, then its four suggested values, and the sixth Tab is back
        // at the start.
        Assert.Equal(["slomo", "slomo 0", "slomo 0.25", "slomo 1", "slomo 4", "slomo"], seen);
        _host.Hand.Type(" ");
        Assert.Equal(["slomo 0", "slomo 0.25", "slomo 1", "slomo 4"], _console.hintsLines!.Value.Split('\n'));
        _host.Hand.Press(Key.BackQuote);
        Assert.False(_console.window!.ActiveSelf);
    }

    [Fact]
    public void TheLogIsShownAndStillReachesTheOthers()
    {
        _host.Hand.Press(Key.BackQuote);
        var boat = new SceneObject("boat");
        for (var i = 0; i < 20; i++) Log.Info($"line {i:00}", boat);
        var other = new Thread(static () => Log.Warning("from afar"));
        other.Start();
        // Join makes sure that the warning has been logged before the step that brings it into
        // view.
        other.Join();
        _host.Step();
        var shown = Lines.Split('\n');
        Assert.Equal(16, shown.Length);
        // Twenty lines and the warning make 21, of which the last 16 are shown: 05 to 19 and the
        // warning.
        Assert.Contains("line 05 from <color=yellow>boat</color>", shown[0]);
        Assert.Contains("from afar", shown[^1]);
        Assert.Contains(_host.Lines, static line => line.Text == "line 00");

        _console.Object.Destroy();
        _host.Step();
        // The console must take its handler away with it, or later logging would go to a destroyed
        // object.
        Assert.IsNotType<RealtimeDebug>(Log.Handler);
    }

    /// <summary>
    /// Expects a closed window, since back quote toggles it, and leaves it open.
    /// </summary>
    private void Enter(params string[] commands)
    {
        _host.Hand.Press(Key.BackQuote);
        foreach (var command in commands)
        {
            _host.Hand.Type(command);
            _host.Hand.Press(Key.Enter);
        }
    }
}
