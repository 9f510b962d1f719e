using System.Numerics;
using Varnok.Engine;
using Varnok.INTERACTIVES;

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

    /// <summary>Told only beside one of these, and as long as one stands there.</summary>
    public Transform[] beside = [];

    /// <summary>Told only to whoever sits in one of these; the others are none for a driver.</summary>
    public DriverSeat[] seats = [];

    /// <summary>Told only to whoever holds a weapon.</summary>
    public bool isForArmed;

    /// <summary>Told only beside something that can be used.</summary>
    public bool isForUse;

    private const float Reach = 3.5f;

    /// <summary>Whoever doesn't want to do it has read it after a while; before an obstacle he still needs it.</summary>
    internal bool GetsOld => beside.Length == 0;

    internal bool IsDue(DriverSeat? taken)
    {
        if (taken != null || seats.Length > 0) return taken != null && seats.Contains(taken);
        if (beside.Length == 0 && !isForArmed && !isForUse) return true;
        if (VelmoreBase.GameManager?.Current is not { } unit) return false;
        var place = unit.Transform.Position;
        if (isForArmed && unit.WeaponSwitcher?.CurrentWeapon == null) return false;
        if (isForUse && ExtensionsBase.Instance<InteractiveContainer>(StaticType.InteractiveContainer)?.GetNear(place) == null) return false;
        if (beside.Length == 0) return true;
        foreach (var thing in beside)
            if (Vector3.Distance(thing.Position, place) < Reach) return true;
        return false;
    }
}

/// <summary>What a place tells. Of those that are due the first comes first.</summary>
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

    public SceneObject? panel;
    public Transform? keys;
    public Text? text;
    public Template? cap;

    private KeyHint[] _hints = [];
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
                foreach (var hint in _hints) Use(hint, hint.buttons.Contains(key));
                if (key == ButtonKey.Inventory && WardrobeWindow.Wearer != null) Pages.Open(Page.CloakRoom, Page.Battle);
                break;
            case Message.LevelLoaded:
                Choose();
                break;
            case Message.Axis:
                foreach (var hint in _hints)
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
        if (_shown is { GetsOld: true } known && (_told += World.Time.Delta) > Longest)
        {
            Done.Add(known.text);
            Leave();
        }

        if (_after.Exists()) return;
        var next = First();
        if (next == _shown) return;
        if (next == null) Leave();
        else if (_shown != null || (_pause -= World.Time.Delta) <= 0) Show(next);
    }

    internal static void LetPlay(bool value)
    {
        if (ExtensionsBase.Instance<InputController>(StaticType.Input) is { } input) input.Enabled = value;
    }

    /// <summary>A portal leads to another scene while this stays.</summary>
    private void Choose()
    {
        var own = World.Find<SceneHints>();
        (_hints, _after) = (own?.hints ?? [], own?.after);
    }

    private DriverSeat? Taken => World.FindAll<DriverSeat>().Find(static seat => seat.IsTaken);

    private KeyHint? First()
    {
        var taken = Taken;
        foreach (var hint in _hints)
            if (!Done.Contains(hint.text) && hint.IsDue(taken)) return hint;
        return null;
    }

    private void Show(KeyHint hint)
    {
        (_shown, _told) = (hint, 0);
        panel?.SetActive(true);
        text?.Value = hint.text.Translate();
        if (keys == null) return;
        foreach (var old in keys.Object.Children) old.Destroy();
        foreach (var name in hint.caps.Split(' ')) cap?.Create(keys.Object).GetComponentInChildren<Text>()?.Value = name.Length > 1 ? $"cap_{name.ToLowerInvariant()}".Translate() : name;
    }

    private void Use(KeyHint hint, bool isDone)
    {
        if (!isDone || _after.Exists() || !hint.IsDue(Taken)) return;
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
