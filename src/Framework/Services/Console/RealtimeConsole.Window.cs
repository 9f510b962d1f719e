using Varnok.Engine;

namespace Varnok.CONSOLE;

/// <summary>The console's window: a quarter of the screen with the last lines, and a line to write in.</summary>
public partial class RealtimeConsole
{
    private const int LineHeight = 14;
    private const int Border = 48;

    /// <summary>Opens and closes the console.</summary>
    public Key openButton = Key.BackQuote;

    public float hintHeight = 16;

    /// <summary>What the hints' window is higher than its lines.</summary>
    public float hintHeightAdditional = 25;

    public SceneObject? window;
    public Text? title;
    public Text? lines;
    public InputField? field;
    public RectTransform? hintsWindow;
    public Text? hintsLines;

    private readonly List<string> _currentHints = [];
    private bool _console;
    private bool _isStale;
    private int _historyCount = 20;
    private int _currentHistoryId;
    private int _currentHintId = -1;

    /// <summary>Opens or closes the console.</summary>
    public void Switch()
    {
        _console = !_console;
        window?.SetActive(_console);
        _isStale = true;
        ResetValues();
    }

    /// <summary>Runs the command in the field.</summary>
    public void Check()
    {
        if (field is not { Value.Length: > 0 }) return;
        CheckForCheats(field.Value);
        ResetValues();
    }

    protected override void OnStart()
    {
        title?.Value = $"Realtime Console {version}";
        field?.Changed += _ => CollectHints();
        window?.SetActive(_console);
    }

    protected override void OnFrame()
    {
        // On other keyboards the key is a letter: it belongs to the field in which the player writes.
        if ((_console || !World.UI.Focus.IsTyping) && World.Input.TakeKey(openButton)) Switch();
        if (!_console || field == null) return;

        // The key that closes the console is no part of a command, but typing it arrives as a letter.
        if (field.Value.Contains('`')) field.Value = field.Value.Replace("`", "");
        field.Continue();
        if (World.Input.TakeKey(Key.Enter) || World.Input.TakeKey(Key.KeypadEnter)) Check();
        if (World.Input.TakeKey(Key.Up)) Browse(-1);
        if (World.Input.TakeKey(Key.Down)) Browse(1);
        if (World.Input.TakeKey(Key.Tab)) Hints();
        Draw();
    }

    private void ResetValues()
    {
        field?.Value = "";
        _currentHistoryId = _historyCheats.Count;
    }

    /// <summary>Walks through the commands that were entered.</summary>
    private void Browse(int direction)
    {
        if (_historyCheats.Count == 0) return;
        _currentHistoryId += direction;
        if (_currentHistoryId >= _historyCheats.Count) _currentHistoryId = 0;
        if (_currentHistoryId < 0) _currentHistoryId = _historyCheats.Count - 1;
        field!.Value = _historyCheats[_currentHistoryId].Text;
    }

    /// <summary>Puts the next hint into the field; the list stays, so that the key goes through it.</summary>
    private void Hints()
    {
        if (_currentHints.Count == 0) return;
        var (kept, next) = (_currentHints.ToList(), (_currentHintId + 1) % _currentHints.Count);
        field!.Value = kept[next];
        _currentHints.Clear();
        _currentHints.AddRange(kept);
        _currentHintId = next;
        ShowHints();
    }

    private void CollectHints()
    {
        _currentHints.Clear();
        _currentHintId = -1;
        if (field!.Value.Length > 0) _currentHints.AddRange(_cheats.Where(cheat => cheat.StartsWith(field.Value, StringComparison.Ordinal)).Distinct());
        ShowHints();
    }

    private void ShowHints()
    {
        if (hintsWindow == null || hintsLines == null) return;
        hintsWindow.Object.SetActive(_currentHints.Count > 0);
        hintsWindow.SizeDelta = hintsWindow.SizeDelta with { Y = hintHeightAdditional + (hintHeight * _currentHints.Count) };
        hintsLines.Value = string.Join('\n', _currentHints.Select((hint, i) => i == _currentHintId ? hint.FormatString("color:yellow") : hint));
    }

    private void Draw()
    {
        var count = (((int)World.UI.Screen.Size.Y / 4) - Border) / LineHeight + 1;
        if (lines == null || (!_isStale && count == _historyCount)) return;
        _historyCount = count;
        lock (_history)
        {
            _isStale = false;
            var shown = _history.TakeLast(count).SelectMany(static entry => entry.Stack(5).Prepend(entry.HistoryString)).TakeLast(count);

            // These two cannot be read on a dark window.
            lines.Value = string.Join('\n', shown).Replace("<color=green>", "<color=lime>").Replace("<color=blue>", "<color=lightblue>").FormatString("color:white");
        }
    }
}
