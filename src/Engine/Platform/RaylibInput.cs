using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>Hands the window's events to the game's input, once a frame.</summary>
internal sealed class RaylibInput
{
    private const int SettlingFrames = 3;

    private static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    private readonly GameInput _input;
    private readonly DesktopWindow _window;
    private readonly List<KeyboardKey> _held = [];
    private readonly X11Clicks? _clicks = X11Clicks.Open();
    private bool _isLocked;
    private int _settling;

    public RaylibInput(GameInput input, DesktopWindow window)
    {
        _input = input;
        _window = window;
        input.ReadClipboard = Raylib.GetClipboardText_;
        input.WriteClipboard = Raylib.SetClipboardText;
    }

    public void Feed()
    {
        // The pointer comes in the window's units, which are not pixels on a dense screen.
        var window = new Vector2(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        FeedPointer(pixels, pixels / window);
        FeedButtons();
        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero) _input.TurnWheel(wheel);

        for (var i = _held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown(_held[i])) continue;
            _input.SetKey((Key)_held[i], false);
            _held.RemoveAt(i);
        }

        // The queue also knows keys that came up again before this frame.
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            _input.SetKey((Key)key, true);
            _held.Add((KeyboardKey)key);
        }

        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            _input.Type(char.ConvertFromUtf32(character));
    }

    private void FeedPointer(Vector2 pixels, Vector2 scale)
    {
        // The system moves the pointer when it catches it or lets go, and tells so late: that is no movement of the hand.
        var isLocked = _window.Cursor == CursorMode.Locked;
        if (isLocked != _isLocked) _settling = SettlingFrames;
        _isLocked = isLocked;
        var jumps = _settling > 0;
        if (jumps && --_settling == 0 && !isLocked) Raylib.SetMousePosition(Raylib.GetScreenWidth() / 2, Raylib.GetScreenHeight() / 2);
        if (!isLocked)
        {
            var pointer = Raylib.GetMousePosition() * scale;
            _input.MovePointer(pointer with { Y = pixels.Y - pointer.Y }, jumps);
        }
        else if (!jumps)
        {
            _input.Look(Raylib.GetMouseDelta() * scale * new Vector2(1, -1));
        }
    }

    private void FeedButtons()
    {
        Span<int> pressed = stackalloc int[Buttons.Length];
        _clicks?.Count(pressed);
        var here = Raylib.IsCursorOnScreen();
        for (var i = 0; i < Buttons.Length; i++) _input.SetPointer(i, Raylib.IsMouseButtonDown(Buttons[i]), here ? pressed[i] : 0);
    }
}
