using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Hangs over a field on which one builds: turned and leaned by dragging, shifted with two fingers or both mouse buttons,
/// zoomed by wheel or pinch, lifted level by level. Taps on blocks and on the field go to the interface hub.
/// </summary>
public class FixedCamera : VelmoreBase, ISubscriber
{
    private const float LeastDrag = 0.1f;

    /// <summary>No hand is quite still: a press that strays less than this share of the window's height is a tap.</summary>
    private const float TapShare = 0.015f;

    private const float LeastZoom = 15;
    private const float WheelPixels = 50;
    private const float LevelReached = 0.05f;

    public float movementSpeed = 50;
    public float zoomSpeed = 50;
    public Clamper zoomConstraints = new(20, 20, 90);

    /// <summary>How far the view may be shifted from where it began, to each side: who loses the field finds no way back.</summary>
    public float reach = float.PositiveInfinity;

    /// <summary>The part of the picture that takes taps is at least so much wider than high; in a narrow window the camera hangs farther away for it.</summary>
    public float leastWidth = 1;

    /// <summary>How fast a level is climbed.</summary>
    public float upSpeed = 10;

    /// <summary>Degrees for a pixel of the way, in a second: to the sides, and up.</summary>
    public float rotationSpeed = 10;
    public float swipeSpeed = 10;

    /// <summary>How far the view may lean.</summary>
    public Clamper swipeConstraints = new(20, 40, 70);

    public Transform? swipeTransform;

    /// <summary>How far a tap reaches.</summary>
    public float cast = 250;

    public LayerMask mask;
    public Camera? camera;

    /// <summary>Dragging up leans the view; otherwise it leads to the next level.</summary>
    public bool swipeRotate = true;

    private bool _checkInput = true;
    private bool _inMove;
    private bool _inZoom;
    private float _oldDistance;
    private Vector2 _pressed;
    private float _fieldOfView;
    private Vector3 _start;
    private Routine? _levelStep;
    private bool _zoomInProcess;
    private float _zoom;

    public bool SwipeRotate
    {
        get => swipeRotate;
        set => swipeRotate = value;
    }

    /// <summary>A window lies over the field.</summary>
    private static bool IsCovered => VelmoreBase.UI is { CurrentPage: not (Page.Base or Page.None) };

    private static bool IsTouched => VelmoreBase.DevelopmentInfo?.PlatformType == PlatformType.Mobile;

    private float Farther => MathF.Max(1, leastWidth * MathF.Min(Size.Width, Size.Height) / Area.Width);

    private (int Width, int Height) Size => ((int)World.Renderer.Size.X, (int)World.Renderer.Size.Y);

    /// <summary>The sides and the lower edge belong to buttons. In an upright window they stand above the field.</summary>
    private Rect Area
    {
        get
        {
            var (width, height) = Size;
            if (width < height) return new Rect(0, height / 8, width, height - (height / 8));
            return new Rect(width / 6, height / 8, width - (2 * (width / 6)), height - (height / 8));
        }
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Button || parameters.Get<ButtonMode>() != ButtonMode.Down || IsCovered) return;
        if (parameters.Get<ButtonKey>() == ButtonKey.LeftArrow) Move(-1);
        else if (parameters.Get<ButtonKey>() == ButtonKey.RightArrow) Move(1);
    }

    /// <summary>One level up or down, unless a step is on its way.</summary>
    public void Move(int direction)
    {
        if (_levelStep is not { IsDone: false }) _levelStep = StartRoutine(Step(direction));
    }

    /// <summary>Whether the pointer is no longer where it was last pressed.</summary>
    public bool HasStrayed(Vector2 pointer) => Vector2.Distance(pointer, _pressed) > Size.Height * TapShare;

    /// <summary>What a tap at a place of the window would meet.</summary>
    public bool TryFind(Vector2 place, out RayHit hit)
    {
        hit = default;
        if (camera == null || !Area.Contains(place) || World.UI.Hit(place) != null) return false;
        var ray = camera.RayThrough(place);
        return World.Physics.Ray(ray.Origin, ray.Direction, out hit, cast, mask) && hit.Object.Tag is "Block" or "Field";
    }

    public void SetZoom(float value)
    {
        _zoom = value;
        if (camera != null) camera.Transform.LocalPosition = camera.Transform.LocalPosition with { Z = value * Farther };
    }

    public void SetSwipe(float angle)
    {
        if (swipeTransform != null) swipeTransform.LocalEuler = swipeTransform.LocalEuler with { X = angle };
    }

    protected override void OnStart()
    {
        Listen(StaticType.Input);
        SetZoom(zoomConstraints.current);
        _start = Transform.Position;
        _fieldOfView = camera?.FieldOfView ?? 0;
    }

    protected override void OnFrame()
    {
        FitWidth();
        if (IsCovered) return;
        if (IsTouched) Touch();
        else Mouse();
    }

    /// <summary>An upright window shows as much to the sides as a square one.</summary>
    private void FitWidth()
    {
        var (width, height) = Size;
        var half = MathF.Tan(_fieldOfView * MathF.PI / 360) * MathF.Max(1, (float)height / width);
        camera?.FieldOfView = MathF.Atan(half) * 360 / MathF.PI;
        SetZoom(_zoom);
    }

    private void Touch()
    {
        var touches = World.Input.Touches;
        if (touches is [{ Phase: TouchPhase.Began } first]) _pressed = first.Position;
        if (touches is [var finger] && Area.Contains(finger.Position))
        {
            if (IsDrag(finger.Position) && Turn(finger.Delta)) (_inMove, _checkInput) = (true, false);
        }
        else
        {
            _checkInput = !_inMove;
            _inMove = false;
        }

        if (touches is [var one, var other])
        {
            _checkInput = false;
            var distance = Vector2.Distance(one.Position, other.Position);
            _zoomInProcess = Zoom(_inZoom ? distance - _oldDistance : 0);
            (_inZoom, _oldDistance) = (true, distance);
            if (!_zoomInProcess) Shift((one.Delta + other.Delta) / -2);
        }
        else
        {
            _inZoom = false;
        }

        if (_checkInput && touches is [{ Phase: TouchPhase.Ended } tap]) Tap(tap.Position);
    }

    private void Mouse()
    {
        var input = World.Input;
        var (left, right) = (input.PointerHeld(0), input.PointerHeld(1));
        // The last drag may have ended beside the field, where nobody saw it end.
        if (input.PointerPressed(0)) (_pressed, _inMove) = (input.PointerPosition, false);
        if (Area.Contains(input.PointerPosition))
        {
            if (left && !right && IsDrag(input.PointerPosition) && Turn(input.PointerDelta))
            {
                (_inMove, _checkInput) = (true, false);
            }
            else
            {
                _checkInput = !_inMove;
                if (input.PointerReleased(0)) _inMove = false;
            }
        }

        Zoom(input.Wheel.Y * WheelPixels);
        if (left && right)
        {
            (_inMove, _checkInput) = (true, false);
            Shift(new Vector2(input.Axis(nameof(Axis.Mouse_X)), input.Axis(nameof(Axis.Mouse_Y))) * WheelPixels);
        }

        if (_checkInput && input.PointerReleased(0)) Tap(input.PointerPosition);
    }

    private bool IsDrag(Vector2 place) => _inMove || HasStrayed(place);

    private bool Turn(Vector2 way)
    {
        if (way.Length() < LeastDrag) return false;
        var seconds = World.Time.Delta;
        var edge = Size.Height / 8;
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
        {
            Transform.LocalEuler += new Vector3(0, way.X * seconds * rotationSpeed, 0);
        }
        else if (swipeRotate)
        {
            swipeConstraints.Plus(way.Y * seconds * swipeSpeed);
            SetSwipe(swipeConstraints.current);
        }
        else if (MathF.Abs(way.Y) > edge)
        {
            Move(MathF.Sign(way.Y));
        }

        return true;
    }

    private bool Zoom(float pixels)
    {
        if (MathF.Abs(pixels) < LeastZoom) return false;
        zoomConstraints.Plus(World.Time.Delta * pixels * zoomSpeed);
        SetZoom(zoomConstraints.current);
        return true;
    }

    /// <summary>Slower the higher the zoom's value is.</summary>
    private void Shift(Vector2 way)
    {
        (_inMove, _checkInput) = (true, false);
        if (camera == null) return;
        var speed = World.Time.Delta * movementSpeed * (2 - zoomConstraints.Percent);
        var step = Vector3.Transform(new Vector3(way.X, 0, way.Y), camera.Transform.Rotation) * speed;
        var place = Transform.Position + step;
        Transform.Position = new Vector3(
            Math.Clamp(place.X, _start.X - reach, _start.X + reach), Transform.Position.Y, Math.Clamp(place.Z, _start.Z - reach, _start.Z + reach));
    }

    private void Tap(Vector2 place)
    {
        if (TryFind(place, out var hit)) ExtensionsBase.Reaction(StaticType.UI, Message.Hit, hit.Point, hit.Object);
    }

    private IEnumerator Step(int direction)
    {
        if (direction < 0 && Transform.LocalPosition.Y < 1) yield break;
        var goal = Transform.LocalPosition.Y + direction;
        while (MathF.Abs(goal - Transform.LocalPosition.Y) > LevelReached)
        {
            Rise((goal - Transform.LocalPosition.Y) * Math.Clamp(upSpeed * World.Time.Delta, 0, 1));
            yield return null;
        }

        Rise(goal - Transform.LocalPosition.Y);
        ExtensionsBase.Reaction(StaticType.UI, Message.Movement, direction);
    }

    private void Rise(float height) => Transform.LocalPosition += Vector3.UnitY * height;
}
