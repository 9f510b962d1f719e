using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Hangs over a field on which one builds: turned and leaned by dragging, shifted with two fingers or both mouse buttons,
/// zoomed by wheel or pinch, lifted level by level. Taps on blocks and on the field go to the interface hub.
/// </summary>
public class FixedCamera : Component, ISubscriber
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

    private bool checkInput = true;
    private bool inMove;
    private bool inZoom;
    private float oldDistance;
    private Vector2 pressed;
    private float fieldOfView;
    private Vector3 start;
    private Routine? levelStep;
    private bool zoomInProcess;

    public string Description { get; set; } = "";

    public bool SwipeRotate
    {
        get => swipeRotate;
        set => swipeRotate = value;
    }

    private static bool IsTouched => VelmoreBase.DevelopmentInfo?.PlatformType == PlatformType.Mobile;

    private (int Width, int Height) Size => ((int)World.Renderer.Size.X, (int)World.Renderer.Size.Y);

    /// <summary>The sides and the lower edge belong to buttons.</summary>
    private Rect Area
    {
        get
        {
            var (width, height) = Size;
            return new Rect(width / 6, height / 8, width - (2 * (width / 6)), height - (height / 8));
        }
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Button || parameters.Get<ButtonMode>() != ButtonMode.Down) return;
        if (parameters.Get<ButtonKey>() == ButtonKey.LeftArrow) Move(-1);
        else if (parameters.Get<ButtonKey>() == ButtonKey.RightArrow) Move(1);
    }

    /// <summary>One level up or down, unless a step is on its way.</summary>
    public void Move(int direction)
    {
        if (levelStep is not { IsDone: false }) levelStep = StartRoutine(Step(direction));
    }

    /// <summary>What a tap at a place of the window would meet.</summary>
    public bool TryFind(Vector2 place, out RayHit hit)
    {
        hit = default;
        if (camera == null || !Area.Contains(place)) return false;
        var ray = camera.RayThrough(place);
        return World.Physics.Ray(ray.Origin, ray.Direction, out hit, cast, mask) && hit.Object.Tag is "Block" or "Field";
    }

    public void SetZoom(float value)
    {
        if (camera != null) camera.Transform.LocalPosition = camera.Transform.LocalPosition with { Z = value };
    }

    public void SetSwipe(float angle)
    {
        if (swipeTransform != null) swipeTransform.LocalEuler = swipeTransform.LocalEuler with { X = angle };
    }

    protected override void OnStart()
    {
        ExtensionsBase.AddSubscriber(StaticType.Input, this);
        SetZoom(zoomConstraints.current);
        start = Transform.Position;
        fieldOfView = camera?.FieldOfView ?? 0;
    }

    protected override void OnDestroy() => ExtensionsBase.RemoveSubscriber(StaticType.Input, this);

    protected override void OnFrame()
    {
        FitWidth();
        if (IsTouched) Touch();
        else Mouse();
    }

    /// <summary>An upright window shows as much to the sides as a square one.</summary>
    private void FitWidth()
    {
        var (width, height) = Size;
        var half = MathF.Tan(fieldOfView * MathF.PI / 360) * MathF.Max(1, (float)height / width);
        camera?.FieldOfView = MathF.Atan(half) * 360 / MathF.PI;
    }

    private void Touch()
    {
        var touches = World.Input.Touches;
        if (touches is [{ Phase: TouchPhase.Began } first]) pressed = first.Position;
        if (touches is [var finger] && Area.Contains(finger.Position))
        {
            if (IsDrag(finger.Position) && Turn(finger.Delta)) (inMove, checkInput) = (true, false);
        }
        else
        {
            checkInput = !inMove;
            inMove = false;
        }

        if (touches is [var one, var other])
        {
            checkInput = false;
            var distance = Vector2.Distance(one.Position, other.Position);
            zoomInProcess = Zoom(inZoom ? distance - oldDistance : 0);
            (inZoom, oldDistance) = (true, distance);
            if (!zoomInProcess) Shift((one.Delta + other.Delta) / -2);
        }
        else
        {
            inZoom = false;
        }

        if (checkInput && touches is [{ Phase: TouchPhase.Ended } tap]) Tap(tap.Position);
    }

    private void Mouse()
    {
        var input = World.Input;
        var (left, right) = (input.PointerHeld(0), input.PointerHeld(1));
        if (input.PointerPressed(0)) pressed = input.PointerPosition;
        if (Area.Contains(input.PointerPosition))
        {
            if (left && !right && IsDrag(input.PointerPosition) && Turn(input.PointerDelta))
            {
                (inMove, checkInput) = (true, false);
            }
            else
            {
                checkInput = !inMove;
                if (input.PointerReleased(0)) inMove = false;
            }
        }

        Zoom(input.Wheel.Y * WheelPixels);
        if (left && right)
        {
            (inMove, checkInput) = (true, false);
            Shift(new Vector2(input.Axis(nameof(Axis.Mouse_X)), input.Axis(nameof(Axis.Mouse_Y))) * WheelPixels);
        }

        if (checkInput && input.PointerReleased(0)) Tap(input.PointerPosition);
    }

    private bool IsDrag(Vector2 place) => inMove || Vector2.Distance(place, pressed) > Size.Height * TapShare;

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
        (inMove, checkInput) = (true, false);
        if (camera == null) return;
        var speed = World.Time.Delta * movementSpeed * (2 - zoomConstraints.Percent);
        var step = Vector3.Transform(new Vector3(way.X, 0, way.Y), camera.Transform.Rotation) * speed;
        var place = Transform.Position + step;
        Transform.Position = new Vector3(
            Math.Clamp(place.X, start.X - reach, start.X + reach), Transform.Position.Y, Math.Clamp(place.Z, start.Z - reach, start.Z + reach));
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
