using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Turns the pointer's state into events. On release the order is: up, then tap or drop, then the end of the drag, all
/// in one frame, also when the drop has destroyed what was dragged.
/// </summary>
public sealed class PointerEvents
{
    private const float DragDistance = 10;
    private const int RestingFrames = 6;

    private readonly World _world;
    private readonly UISystem _ui;
    private readonly PointerEvent _event = new();
    private List<SceneObject> _hovered = [];
    private List<SceneObject> _nowHovered = [];
    private bool _pressing;
    private int _seenInterface = -1;
    private SceneObject? _downOn;
    private SceneObject? _tapOn;
    private SceneObject? _dragOn;
    private bool _dragging;

    internal PointerEvents(World world, UISystem ui)
    {
        _world = world;
        _ui = ui;
    }

    /// <summary>What lies under the pointer in this frame: something of the interface, else a body of the scene behind it.</summary>
    public SceneObject? Hovered { get; private set; }

    internal void Step()
    {
        var input = _world.Input;
        _event.Delta = input.PointerPosition - _event.Position;
        _event.Position = input.PointerPosition;
        _event.Wheel = input.Wheel;
        LetGoOfHidden();
        // A cursor that is locked in place points at nothing: its buttons belong to the game.
        if (_world.Window.Cursor == CursorMode.Locked) Hovered = null;
        else if (MayHaveChanged(input)) Hovered = _ui.Hit(_event.Position) ?? _world.Stage.Hit(_event.Position);
        Hover();

        // A click can begin and end within a frame, and so can a release with the next press.
        if (_pressing) Move();
        if (_pressing && input.PointerReleased(0)) Release();
        if (input.PointerPressed(0)) Press();
        if (_pressing && !input.PointerHeld(0)) Release();
        if (input.Wheel != Vector2.Zero && Find(Hovered, PointerKind.Wheel) is { } turned) Send(turned, PointerKind.Wheel);
    }

    /// <summary>Under a pointer that rests, only what glides along changes, and that is soon enough a few frames later.</summary>
    private bool MayHaveChanged(GameInput input)
    {
        var rests = _event.Delta == Vector2.Zero && _event.Wheel == Vector2.Zero && !_pressing && !input.PointerPressed(0) && _seenInterface == _ui.Version;
        _seenInterface = _ui.Version;
        return !rests || _world.Time.Frame % RestingFrames == 0;
    }

    private void Press()
    {
        if (_pressing) Release();
        _pressing = true;
        _event.PressPosition = _event.Position;
        _downOn = Find(Hovered, PointerKind.Down);
        _tapOn = Find(Hovered, PointerKind.Tap);
        _dragOn = Find(Hovered, PointerKind.BeginDrag) ?? Find(Hovered, PointerKind.Drag);
        _event.Pressed = _downOn ?? _tapOn;
        _event.Dragged = null;
        _ui.Focus.Press(Hovered);
        if (_downOn != null) Send(_downOn, PointerKind.Down);
    }

    private void Move()
    {
        if (_dragOn == null) return;
        if (!_dragging)
        {
            var far = DragDistance * MathF.Max(1, _ui.Screen.Size.Y / 1080);
            if (Vector2.DistanceSquared(_event.Position, _event.PressPosition) < far * far) return;
            _dragging = true;
            _tapOn = null;
            _event.Dragged = _dragOn;
            // What was pressed on the way to what is dragged (a button in a list) is no longer held.
            if (_downOn != null && _downOn != _dragOn) EndPress();
            Send(_dragOn, PointerKind.BeginDrag);
        }

        if (_event.Delta != Vector2.Zero && _dragOn != null) Send(_dragOn, PointerKind.Drag);
    }

    private void Release()
    {
        _pressing = false;
        EndPress();
        if (_tapOn != null && Find(Hovered, PointerKind.Tap) == _tapOn) Send(_tapOn, PointerKind.Tap);
        _tapOn = null;
        if (_dragging && Find(Hovered, PointerKind.Drop) is { } target && target != _dragOn) Send(target, PointerKind.Drop);
        EndDrag();
    }

    private void EndPress()
    {
        if (_downOn is not { } item) return;
        _downOn = null;
        Send(item, PointerKind.Up);
    }

    private void EndDrag()
    {
        var item = _dragging ? _dragOn : null;
        _dragging = false;
        _dragOn = null;
        if (item != null) Send(item, PointerKind.EndDrag);
        _event.Dragged = null;
        _event.Pressed = null;
    }

    /// <summary>What was hidden or destroyed under the pointer gets the end of its press and of its drag, and no tap.</summary>
    private void LetGoOfHidden()
    {
        if (IsGone(_tapOn)) _tapOn = null;
        if (IsGone(_downOn)) EndPress();
        if (IsGone(_dragOn)) EndDrag();
    }

    private static bool IsGone(SceneObject? item) => item != null && (item.IsDestroyed || !item.ActiveInHierarchy);

    private void Hover()
    {
        _nowHovered.Clear();
        for (var at = Hovered; at != null; at = at.Parent)
            if (Has(at, PointerKind.Enter) || Has(at, PointerKind.Exit)) _nowHovered.Add(at);
        (_hovered, _nowHovered) = (_nowHovered, _hovered);
        for (var i = 0; i < _nowHovered.Count; i++)
            if (!_hovered.Contains(_nowHovered[i])) Send(_nowHovered[i], PointerKind.Exit);
        for (var i = 0; i < _hovered.Count; i++)
            if (!_nowHovered.Contains(_hovered[i])) Send(_hovered[i], PointerKind.Enter);
    }

    private static SceneObject? Find(SceneObject? from, PointerKind kind)
    {
        for (var at = from; at != null; at = at.Parent)
            if (!at.IsDestroyed && Has(at, kind)) return at;
        return null;
    }

    private static bool Has(SceneObject item, PointerKind kind)
    {
        foreach (var component in item.Components)
            if (component is IPointerHandler handler && component.Enabled && !component.IsDestroyed && handler.Handles(kind)) return true;
        return false;
    }

    private void Send(SceneObject item, PointerKind kind)
    {
        foreach (var component in item.Components)
        {
            if (component is not IPointerHandler handler || !handler.Handles(kind)) continue;
            try
            {
                handler.OnPointer(kind, _event);
            }
            catch (Exception fault)
            {
                Log.Fault(fault, component);
            }
        }
    }
}
