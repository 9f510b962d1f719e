using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Something that the player has not done yet, with the keys for it.</summary>
public class KeyHint
{
    [ContentKey("text")]
    public string text = "";

    /// <summary>What is written on the keys, with blanks between them.</summary>
    public string caps = "";

    /// <summary>Any of these buttons does it.</summary>
    public ButtonKey[] buttons = [];

    /// <summary>Any of these axes does it.</summary>
    public Axis[] axes = [];
}

/// <summary>What a scene tells in place of the usual hints.</summary>
public class SceneHints : Component
{
    public KeyHint[] hints = [];

    /// <summary>As long as this is there, the keys do nothing yet and nobody tells them.</summary>
    public SceneObject? after;
}

/// <summary>Tells the keys one after the other, each until the player has used it. While it is not there, the game takes no keys.</summary>
public class KeyHints : Window
{
    private const float Pause = 1.2f;

    /// <summary>Whoever doesn't want to do it has read it by then.</summary>
    private const float Longest = 12;

    /// <summary>What the player knows, by the texts. The window is made anew with each visit.</summary>
    private static readonly PerWorld<HashSet<string>> Known = new();

    public KeyHint[] hints = [];
    public SceneObject? panel;
    public Transform? keys;
    public Text? text;
    public Template? cap;

    private KeyHint[]? _usual;
    private SceneObject? _after;
    private KeyHint? _shown;
    private float _pause = Pause;
    private float _told;

    private static HashSet<string> Done => Known.Value ??= [];

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.Button when parameters.Get<ButtonMode>() == ButtonMode.Down:
                var key = parameters.Get<ButtonKey>();
                foreach (var hint in hints) Use(hint, hint.buttons.Contains(key));
                if (key == ButtonKey.Inventory) Pages.Open(Page.CloakRoom, Page.Battle);
                break;
            case Message.LevelLoaded:
                Choose();
                break;
            case Message.Axis:
                foreach (var hint in hints)
                    foreach (var axis in hint.axes) Use(hint, parameters.TryGetAxis(axis, out var value) && value != 0);
                break;
        }
    }

    protected override void OnEnable()
    {
        LetPlay(true);
        Choose();
    }

    protected override void OnDisable() => LetPlay(false);

    protected override void OnFrame()
    {
        base.OnFrame();
        // Hints for walking are none for a driver.
        var drives = World.FindAll<DriverSeat>().Exists(static seat => seat.IsTaken);
        panel?.SetActive(_shown != null && !drives);
        if (drives) return;
        if (_shown is { } known && (_told += World.Time.Delta) > Longest)
        {
            Done.Add(known.text);
            Leave();
        }

        if (_after.Exists() || _shown != null || (_pause -= World.Time.Delta) > 0) return;
        _shown = Array.Find(hints, hint => !Done.Contains(hint.text));
        panel?.SetActive(_shown != null);
        _told = 0;
        if (_shown == null || keys == null) return;
        text?.Value = _shown.text.Translate();
        foreach (var old in keys.Object.Children) old.Destroy();
        foreach (var name in _shown.caps.Split(' ')) cap?.Create(keys.Object).GetComponentInChildren<Text>()?.Value = name.Length > 1 ? $"cap_{name.ToLowerInvariant()}".Translate() : name;
    }

    internal static void LetPlay(bool value)
    {
        if (ExtensionsBase.Instance<InputController>(StaticType.Input) is { } input) input.Enabled = value;
    }

    /// <summary>A portal leads to another scene while this stays.</summary>
    private void Choose()
    {
        _usual ??= hints;
        var own = World.Find<SceneHints>();
        (hints, _after) = (own?.hints ?? _usual, own?.after);
    }

    private void Use(KeyHint hint, bool isDone)
    {
        if (!isDone || _after.Exists()) return;
        Done.Add(hint.text);
        if (_shown != null && Done.Contains(_shown.text)) Leave();
    }

    private void Leave()
    {
        _shown = null;
        _pause = Pause;
        panel?.SetActive(false);
    }
}
