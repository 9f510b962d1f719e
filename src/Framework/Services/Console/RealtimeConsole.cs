using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Varnok.Engine;

namespace Varnok.CONSOLE;

/// <summary>
/// The developer console. It shows the game's log over the running game and takes commands, which it sends to its
/// subscribers: the name of a <see cref="Cheat"/>, and a number or a word.
/// </summary>
public partial class RealtimeConsole : StaticBehaviour, IConsole
{
    /// <summary>Older entries are forgotten.</summary>
    private const int Kept = 1000;

    /// <summary>Shows the log, and writes the console's own doings into it.</summary>
    public bool debug = true;

    public bool debugColored = true;
    public string version = "0.1";
    public bool showLogsInConsole = true;

    /// <summary>Name of the log file; the game's own name unless set.</summary>
    public string logFile = "";

    /// <summary>What is offered to complete a command.</summary>
    public Hint[] hints = [];

    private readonly List<History> _history = [];
    private readonly List<HistoryCheat> _historyCheats = [];
    private List<string> _cheats = [];
    private RealtimeDebug? _log;

    public virtual bool DebugOn => debugColored;

    public override StaticType StaticType => StaticType.Console;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Debug && showLogsInConsole)
            AddHistory(new HistoryLog(parameters.Str() ?? "", parameters.Get<SceneObject>(), parameters.Get<string[]>()));
    }

    [SuppressMessage("Globalization", "CA1308", Justification = "commands are written in lower case")]
    protected override void OnCreate()
    {
        base.OnCreate();
        _cheats = [.. Enum.GetNames<Cheat>().Concat(hints.SelectMany(static hint => hint.list)).Select(static text => text.ToLowerInvariant())];
        if (logFile.Length == 0) logFile = "Varnok.log";
        var path = Path.Combine(World.Device.DataFolder, logFile);
        if (debug) Log.Info($"{Object.Name} fullPath: {path}".FormatString("color:green"), this);
        _log = RealtimeDebug.Create(this, path, debug);
        if (debug) Log.Info($"{Object.Name} awake!".FormatString("color:green"), this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _log?.Remove();
    }

    /// <summary>Lines may come from other threads too.</summary>
    private void AddHistory(History entry)
    {
        lock (_history)
        {
            if (_history.Count == Kept) _history.RemoveAt(0);
            _history.Add(entry);
            _isStale = true;
        }
    }

    /// <summary>Runs what was typed.</summary>
    [SuppressMessage("Globalization", "CA1308", Justification = "commands are written in lower case")]
    private void CheckForCheats(string text)
    {
        var parts = text.Split(' ');
        var value = 0f;
        var word = "";
        if (parts.Length > 1 && !float.TryParse(parts[1], NumberStyles.Float, CultureInfo.InvariantCulture, out value)) word = parts[1];
        var cheat = (Cheat)_cheats.IndexOf(parts[0].ToLowerInvariant());
        var entry = new HistoryCheat(text, cheat > Cheat.None);
        AddHistory(entry);
        _historyCheats.Add(entry);
        if (cheat > Cheat.None) UseCheat(cheat, value, word);
    }

    private void UseCheat(Cheat cheat, float value, string word)
    {
        if (cheat == Cheat.Debug) debugColored = !debugColored;
        if (debug) Log.Info(string.Create(CultureInfo.InvariantCulture, $"Use cheat [{cheat}]! Parameters [float:{value}; string:{word}]"), this);
        Event(Message.Cheat, cheat, value, word);
    }
}
