using System.Numerics;

namespace Varnok.Engine;

public enum TouchPhase
{
    Began,
    Held,
    Ended,
}

/// <summary>A finger on the screen and its way in this frame; the left mouse button counts as finger 0.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase, Vector2 Delta = default);

/// <summary>
/// Pointer, keys and typed text of the present frame. The window or a script feeds it between two frames; a press and
/// its release within one frame are both seen.
/// </summary>
public sealed partial class GameInput(World world)
{
    private const float RepeatDelay = 0.4f;
    private const float RepeatInterval = 0.035f;
    private const int KeyCount = 512;
    private const int MouseKeys = 3;

    private readonly bool[] _keys = new bool[KeyCount];
    private readonly bool[] _keysPressed = new bool[KeyCount];
    private readonly bool[] _keysReleased = new bool[KeyCount];
    private readonly bool[] _buttons = new bool[8];
    private readonly bool[] _buttonsPressed = new bool[8];
    private readonly bool[] _buttonsReleased = new bool[8];
    private readonly ShortClicks[] _shortClicks = [new(), new(), new()];
    private readonly List<Touch> _touches = [];
    private Key _lastKey;
    private float _repeatIn;
    private bool _repeats;

    /// <summary>In window pixels from the lower left corner.</summary>
    public Vector2 PointerPosition { get; private set; }

    /// <summary>The pointer's way in this frame, in pixels; goes on while the cursor is locked in place.</summary>
    public Vector2 PointerDelta { get; private set; }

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

    public bool Shift => KeyHeld(Key.LeftShift) || KeyHeld(Key.RightShift);

    /// <summary>Control, or the command key of some keyboards.</summary>
    public bool Control => KeyHeld(Key.LeftControl) || KeyHeld(Key.RightControl) || KeyHeld(Key.LeftSuper) || KeyHeld(Key.RightSuper);

    /// <summary>Puts the pointer to a place. One that jumps there (the window has let go of it) has made no way.</summary>
    public void MovePointer(Vector2 position, bool jumps = false)
    {
        var way = jumps ? Vector2.Zero : position - PointerPosition;
        PointerPosition = position;
        PointerDelta += way;
        if (_touches.Count > 0) _touches[0] = _touches[0] with { Position = position, Delta = _touches[0].Delta + way };
    }

    /// <summary>A movement of the mouse while the cursor is locked in place.</summary>
    public void Look(Vector2 way) => PointerDelta += way;

    public void SetPointer(int button, bool down)
    {
        if (_buttons[button] == down) return;
        _buttons[button] = down;
        (down ? _buttonsPressed : _buttonsReleased)[button] = true;
        if (button < MouseKeys) Turn(Key.MouseLeft + button, down);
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
        if (key is >= Key.MouseLeft and < Key.MouseLeft + MouseKeys)
        {
            SetPointer(key - Key.MouseLeft, down);
            return;
        }

        if (_keys[(int)key] == down) return;
        Turn(key, down);
        if (down)
        {
            _lastKey = key;
            _repeatIn = RepeatDelay;
        }
        else if (_lastKey == key)
        {
            _lastKey = Key.None;
        }
    }

    private void Turn(Key key, bool down)
    {
        _keys[(int)key] = down;
        (down ? _keysPressed : _keysReleased)[(int)key] = true;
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
        SmoothAxes(seconds);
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
        Array.Clear(_keysReleased);
        Array.Clear(_buttonsPressed);
        Array.Clear(_buttonsReleased);
        Wheel = PointerDelta = Vector2.Zero;
        TypedText = "";
        if (_touches.Count == 0) return;
        if (_touches[0].Phase == TouchPhase.Ended) _touches.Clear();
        else _touches[0] = _touches[0] with { Phase = TouchPhase.Held, Delta = Vector2.Zero };
    }
}
