using System.Numerics;

namespace Varnok.Engine;

public enum TouchPhase
{
    Began,
    Held,
    Ended,
}

/// <summary>A finger on the screen; the left mouse button counts as finger 0.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);

/// <summary>
/// Pointer, keys and typed text of the present frame. The window or a script feeds it between two frames; a press and
/// its release within one frame are both seen.
/// </summary>
public sealed class GameInput
{
    private const float RepeatDelay = 0.4f;
    private const float RepeatInterval = 0.035f;
    private const int KeyCount = 512;

    private readonly bool[] _keys = new bool[KeyCount];
    private readonly bool[] _keysPressed = new bool[KeyCount];
    private readonly bool[] _buttons = new bool[8];
    private readonly bool[] _buttonsPressed = new bool[8];
    private readonly bool[] _buttonsReleased = new bool[8];
    private readonly ShortClicks[] _shortClicks = [new(), new(), new()];
    private readonly List<Touch> _touches = [];
    private readonly Dictionary<string, Key[]> _named = new() { ["Submit"] = [Key.Enter, Key.KeypadEnter], ["Cancel"] = [Key.Escape] };
    private Key _lastKey;
    private float _repeatIn;
    private bool _repeats;

    /// <summary>In window pixels from the lower left corner.</summary>
    public Vector2 PointerPosition { get; private set; }

    /// <summary>Notches of the wheel in this frame; up and right are positive.</summary>
    public Vector2 Wheel { get; private set; }

    /// <summary>Characters typed in this frame.</summary>
    public string TypedText { get; private set; } = "";

    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>The system's clipboard; the window sets the two ways, without a window it is a plain text.</summary>
    public string Clipboard
    {
        get => ReadClipboard?.Invoke() ?? _clipboard;
        set
        {
            _clipboard = value;
            WriteClipboard?.Invoke(value);
        }
    }

    public Func<string>? ReadClipboard { get; set; }
    public Action<string>? WriteClipboard { get; set; }
    private string _clipboard = "";

    public bool PointerHeld(int button) => _buttons[button];

    public bool PointerPressed(int button) => _buttonsPressed[button];

    public bool PointerReleased(int button) => _buttonsReleased[button];

    public bool KeyHeld(Key key) => _keys[(int)key];

    /// <summary>Went down in this frame.</summary>
    public bool KeyPressed(Key key) => _keysPressed[(int)key];

    /// <summary>Went down in this frame, or is held long enough to repeat now.</summary>
    public bool KeyRepeated(Key key) => _keysPressed[(int)key] || (_repeats && _lastKey == key);

    /// <summary>The same for a key that means one thing only: nobody sees the press after this.</summary>
    public bool TakeKey(Key key)
    {
        var pressed = _keysPressed[(int)key];
        _keysPressed[(int)key] = false;
        return pressed;
    }

    /// <summary>Gives a name to keys that do the same, such as "Jump".</summary>
    public void NameButton(string name, params Key[] keys) => _named[name] = keys;

    /// <summary>True if a key of the named button went down in this frame. Each key is also a button of its own name.</summary>
    public bool ButtonPressed(string name)
    {
        if (!_named.TryGetValue(name, out var keys)) _named[name] = keys = Enum.TryParse<Key>(name, out var own) ? [own] : [];
        foreach (var key in keys)
            if (KeyPressed(key)) return true;
        return false;
    }

    public bool Shift => KeyHeld(Key.LeftShift) || KeyHeld(Key.RightShift);

    /// <summary>Control, or the command key of some keyboards.</summary>
    public bool Control => KeyHeld(Key.LeftControl) || KeyHeld(Key.RightControl) || KeyHeld(Key.LeftSuper) || KeyHeld(Key.RightSuper);

    public void MovePointer(Vector2 position)
    {
        PointerPosition = position;
        if (_touches.Count > 0) _touches[0] = _touches[0] with { Position = position };
    }

    public void SetPointer(int button, bool down)
    {
        if (_buttons[button] == down) return;
        _buttons[button] = down;
        (down ? _buttonsPressed : _buttonsReleased)[button] = true;
        if (button != 0) return;
        _touches.Clear();
        _touches.Add(new Touch(0, PointerPosition, down ? TouchPhase.Began : TouchPhase.Ended));
    }

    /// <summary>
    /// The same from a window that only knows whether the button is down now, and how many presses were heard since the
    /// last time: a click that was over before this frame then counts too.
    /// </summary>
    public void SetPointer(int button, bool down, int heard)
    {
        SetPointer(button, down);
        if (!_shortClicks[button].Look(down, heard)) return;
        SetPointer(button, !down);
        SetPointer(button, down);
    }

    public void TurnWheel(Vector2 notches) => Wheel += notches;

    public void SetKey(Key key, bool down)
    {
        if (_keys[(int)key] == down) return;
        _keys[(int)key] = down;
        if (down)
        {
            _keysPressed[(int)key] = true;
            _lastKey = key;
            _repeatIn = RepeatDelay;
        }
        else if (_lastKey == key)
        {
            _lastKey = Key.None;
        }
    }

    public void Type(string text) => TypedText += text;

    /// <summary>Lets go of everything, as when the window loses the keyboard.</summary>
    public void ReleaseAll()
    {
        for (var key = 0; key < KeyCount; key++) SetKey((Key)key, false);
        for (var button = 0; button < _buttons.Length; button++) SetPointer(button, false);
    }

    /// <summary>At the start of a frame: counts towards the repetition of a held key.</summary>
    internal void BeginFrame(float seconds)
    {
        _repeats = false;
        if (_lastKey == Key.None || _keysPressed[(int)_lastKey]) return;
        _repeatIn -= seconds;
        if (_repeatIn > 0) return;
        _repeats = true;
        _repeatIn = Math.Max(_repeatIn + RepeatInterval, 0);
    }

    /// <summary>At the end of a frame: what was new in it has been seen.</summary>
    internal void EndFrame()
    {
        Array.Clear(_keysPressed);
        Array.Clear(_buttonsPressed);
        Array.Clear(_buttonsReleased);
        Wheel = Vector2.Zero;
        TypedText = "";
        if (_touches.Count == 0) return;
        if (_touches[0].Phase == TouchPhase.Ended) _touches.Clear();
        else _touches[0] = _touches[0] with { Phase = TouchPhase.Held };
    }
}
