using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Turns keys, mouse and touches into messages, once a frame. Whoever is steered by the player listens to it and never asks
/// the device. During a battle it also tells at what the main camera looks.
/// </summary>
public class InputController : StaticBehaviour, IInput
{
    private const float TouchFactor = 0.02f;

    /// <summary>Logs every press and every axis in every frame.</summary>
    public bool debug = true;

    public ButtonKey[] buttonsEnums = [];
    public Axis[] axisesEnums = [];
    public bool sendAimer = true;
    public bool smoothMouseMove = true;

    /// <summary>How many past movements of the mouse count, 1 to 20.</summary>
    public int mouseLookSmoothSteps = 10;

    /// <summary>What each older one counts of the one after it, 0 to 1.</summary>
    public float mouseLookSmoothWeight = 0.5f;

    /// <summary>Tells all axes in one map, with the look axes as movements a second; otherwise one message for each.</summary>
    public bool axisAsDictionary;

    /// <summary>Pixels from which on a drag beside all buttons steers like the keys for walking; 0 for never.</summary>
    public float dragFrom;

    private readonly List<(Vector2 Way, float Delta)> _mouseLookSmoothBuffer = [];
    private readonly Dictionary<Axis, float> _desktopDictionary = [];
    private readonly Dictionary<Axis, float> _mobileDictionary = [];
    private readonly Dictionary<int, float> _resultDictionary = [];
    private readonly object?[] _map;
    private string[] _axises = [];
    private string[] _buttons = [];
    private Vector2 _currentMouseLook;

    /// <summary>How many sixtieths of a second the present look has taken: frames are not all alike.</summary>
    private float _lookDelta;

    private long _lastMouseLookFrame = -1;
    private Vector2? _dragStart;

    public InputController() => _map = [_resultDictionary];

    public override StaticType StaticType => StaticType.Input;

    /// <summary>How many sixtieths of a second the frame lasts.</summary>
    public float Delta => World.Time.Delta * 60;

    private static bool IsMobile => DevelopmentInfo?.PlatformType == PlatformType.Mobile;

    /// <summary>The player has let go of the game to point at something on the screen: that is neither a look nor a shot.</summary>
    private bool IsPointing => ExtensionsBase.Exists(StaticType.CursorController) && World.Window.Cursor != CursorMode.Locked;

    /// <summary>A battle goes on behind its menu, and the player's unit stands. So it does when all is over.</summary>
    private static bool IsInMenu => ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager) is { InBattle: true }
        && (ExtensionsBase.Instance<IGameStateHandler>(StaticType.GameStateHandler)?.CurrentPage ?? UI?.CurrentPage) is Page.ExitMenu or Page.ApplyExit or Page.Settings or Page.Result;

    /// <summary>Fingers look about in the right half of the screen; the left one is for walking.</summary>
    private Rect RectInput
    {
        get
        {
            var half = (int)World.Renderer.Size.X / 2;
            return new Rect(half, 0, half, World.Renderer.Size.Y);
        }
    }

    /// <summary>Before the service starts.</summary>
    public void AddButtons(ButtonKey[] keys) => buttonsEnums = keys;

    /// <summary>Before the service starts.</summary>
    public void AddAxises(Axis[] axes) => axisesEnums = axes;

    /// <summary>For buttons on the screen: presses the key at this place of the list.</summary>
    public void ButtonDown(int index) => Event(Message.Button, buttonsEnums[index], ButtonMode.Down);

    public void ButtonUp(int index) => Event(Message.Button, buttonsEnums[index], ButtonMode.Up);

    /// <summary>The movement of the mouse, evened out over the last frames. Worked out once a frame, for the first who asks.</summary>
    public virtual Vector2 GetSmoothLook(float x, float y)
    {
        if (_lastMouseLookFrame == World.Time.Frame) return _currentMouseLook;
        _lastMouseLookFrame = World.Time.Frame;
        mouseLookSmoothSteps = Math.Clamp(mouseLookSmoothSteps, 1, 20);
        mouseLookSmoothWeight = Math.Clamp(mouseLookSmoothWeight, 0, 1);
        while (_mouseLookSmoothBuffer.Count > mouseLookSmoothSteps) _mouseLookSmoothBuffer.RemoveAt(0);
        _mouseLookSmoothBuffer.Add((new Vector2(x, y) * World.Time.Scale, Delta));

        // At a high frame rate an older movement would otherwise count more than a newer one.
        var fading = Delta > 0 ? Math.Clamp(mouseLookSmoothWeight / Delta, 0, 1) : 1;
        var (sum, delta, total, weight) = (Vector2.Zero, 0f, 0f, 1f);
        for (var i = _mouseLookSmoothBuffer.Count - 1; i > 0; i--)
        {
            sum += _mouseLookSmoothBuffer[i].Way * weight;
            delta += _mouseLookSmoothBuffer[i].Delta * weight;
            total += weight;
            weight *= fading;
        }

        total = MathF.Max(1, total);
        _lookDelta = delta / total;
        return _currentMouseLook = sum / total;
    }

    protected override void OnStart()
    {
        _buttons = Array.ConvertAll(buttonsEnums, static key => key.ToString());
        _axises = Array.ConvertAll(axisesEnums, static axis => axis.ToString());
    }

    /// <summary>Nobody goes on by himself while the service rests.</summary>
    protected override void OnDisable()
    {
        foreach (var axis in axisesEnums)
        {
            _resultDictionary[(int)axis] = 0;
            if (!axisAsDictionary) Event(Message.Axis, axis, 0f);
        }

        if (axisAsDictionary) Event(Message.Axis, _map);
        // Nobody would hear when these are let go.
        for (var i = 0; i < _buttons.Length; i++)
            if (World.Input.ButtonHeld(_buttons[i])) Event(Message.Button, buttonsEnums[i], ButtonMode.Up);
    }

    protected override void OnFrame()
    {
        UpdateButtons();
        // A key may have opened something that lets the service rest: whoever walks has just been stopped.
        if (!Enabled) return;
        if (axisesEnums.Length > 0) UpdateAxes();
        if (sendAimer && ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager) is { InBattle: true }
            && ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is { } camera)
            Event(Message.Aiming, camera.PointFromCamera);
    }

    private void UpdateButtons()
    {
        var input = World.Input;
        var rests = IsInMenu;
        for (var i = 0; i < _buttons.Length; i++)
        {
            var key = buttonsEnums[i];
            if (key is ButtonKey.Fire1 or ButtonKey.Fire2 && (IsMobile || IsPointing)) continue;
            if (rests && key != ButtonKey.Cancel && !input.ButtonReleased(_buttons[i])) continue;
            if (input.ButtonPressed(_buttons[i])) Send(key, ButtonMode.Down);
            if (input.ButtonHeld(_buttons[i])) Send(key, ButtonMode.Press);
            if (input.ButtonReleased(_buttons[i])) Send(key, ButtonMode.Up);
        }
    }

    private void Send(ButtonKey key, ButtonMode mode)
    {
        if (debug) Log.Info($"{Object.Name} ButtonsUpdate: {key}; {mode}", this);
        Event(Message.Button, key, mode);
    }

    private void UpdateAxes()
    {
        _lookDelta = Delta;
        ReadKeys();
        ReadTouches();
        if (dragFrom > 0) ReadDrag();
        var rests = IsInMenu;
        foreach (var axis in axisesEnums)
        {
            var desktop = _desktopDictionary.GetValueOrDefault(axis);
            var mobile = _mobileDictionary.GetValueOrDefault(axis);
            var value = rests ? 0 : MathF.Abs(desktop) > MathF.Abs(mobile) ? desktop : mobile;
            if (axisAsDictionary) _resultDictionary[(int)axis] = axis is Axis.Mouse_X or Axis.Mouse_Y ? PerTime(value) : value;
            else Event(Message.Axis, axis, value);
        }

        if (axisAsDictionary) Event(Message.Axis, _map);
    }

    /// <summary>A movement of one frame as one of a sixtieth of a second, so that a hand turns the view alike at every frame rate.</summary>
    private float PerTime(float value) => Delta > 0 && _lookDelta > 0 ? value / _lookDelta : 0;

    private void ReadKeys()
    {
        if (IsMobile)
        {
            for (var i = 0; i < _axises.Length; i++)
                if (axisesEnums[i] is not (Axis.Mouse_X or Axis.Mouse_Y)) _desktopDictionary[axisesEnums[i]] = World.Input.Axis(_axises[i]);
            return;
        }

        for (var i = 0; i < _axises.Length; i++)
        {
            var value = World.Input.Axis(_axises[i]);
            if (debug) Log.Info($"Send axis: {_axises[i]}=>{value}", this);
            _desktopDictionary[axisesEnums[i]] = value;
        }

        if (!smoothMouseMove && !IsPointing) return;
        var look = IsPointing ? Vector2.Zero : GetSmoothLook(World.Input.AxisRaw(nameof(Axis.Mouse_X)), World.Input.AxisRaw(nameof(Axis.Mouse_Y)));
        (_desktopDictionary[Axis.Mouse_X], _desktopDictionary[Axis.Mouse_Y]) = (look.X, look.Y);
    }

    private void ReadTouches()
    {
        var look = Vector2.Zero;
        var area = RectInput;
        foreach (var touch in World.Input.Touches)
        {
            if (IsPointing) break;
            if (!area.Contains(touch.Position)) continue;
            look = GetSmoothLook(touch.Delta.X * TouchFactor, touch.Delta.Y * TouchFactor);
        }

        (_mobileDictionary[Axis.Mouse_X], _mobileDictionary[Axis.Mouse_Y]) = (look.X, look.Y);
    }

    /// <summary>The start comes along behind the pointer, so that a short move back turns the unit.</summary>
    private void ReadDrag()
    {
        var (input, way) = (World.Input, Vector2.Zero);
        if (input.PointerPressed(0)) _dragStart = World.UI.Hit(input.PointerPosition) == null ? input.PointerPosition : null;
        if (!input.PointerHeld(0)) _dragStart = null;
        if (_dragStart is { } start && Vector2.Distance(start, input.PointerPosition) is var length && length >= dragFrom)
        {
            way = (input.PointerPosition - start) / length;
            _dragStart = input.PointerPosition - (way * MathF.Min(length, dragFrom * 3));
        }

        (_mobileDictionary[Axis.Horizontal], _mobileDictionary[Axis.Vertical]) = (way.X, way.Y);
    }
}
