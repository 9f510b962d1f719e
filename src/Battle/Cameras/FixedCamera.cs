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

    /// <summary>A small thing is not looked at from nearer than this.</summary>
    private const float Closest = 19;
    private const float GlideSpeed = 3;

    /// <summary>What the panels leave free, from -1 to 1 in each direction: left, lower, right and upper edge.</summary>
    private static readonly Vector4 Free = new(-0.74f, -0.68f, 0.74f, 0.64f);
    private static readonly Vector4 FreeUpright = new(-0.9f, -0.76f, 0.9f, 0.36f);

    /// <summary>So far behind an edge something can still be meant that shows above it.</summary>
    private const float Behind = 0.7f;

    public float movementSpeed = 50;
    public float zoomSpeed = 50;
    public Clamper zoomConstraints = new(20, 20, 90);

    /// <summary>How far the view may be shifted from where it began, to each side: who loses the field finds no way back.</summary>
    public float reach = float.PositiveInfinity;

    /// <summary>The picture shows the field at least so much wider than high; in a narrow window the camera hangs farther away for it.</summary>
    public float leastWidth = 1;

    /// <summary>Seconds after which a press that keeps still neither turns the view nor is a tap; 0 for never.</summary>
    public float holdTime;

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
    private float _fieldOfView;
    private Vector3 _start;
    private Routine? _levelStep;
    private bool _zoomInProcess;
    private double _pressedAt;
    private float _zoom;

    /// <summary>Where the view glides, how far away it shall hang there, to which side it shall be turned, and how fast.</summary>
    private (Vector3 Place, float Zoom, float Turn, float Speed)? _goal;
    private float _startTurn;

    /// <summary>What shall stay in sight on each level, until the player takes hold of the view.</summary>
    private (Vector3 Least, Vector3 Most, float Turn)? _framed;
    private readonly List<RayHit> _hits = [];

    public bool SwipeRotate
    {
        get => swipeRotate;
        set => swipeRotate = value;
    }

    /// <summary>The player has pressed a place of the field and holds it.</summary>
    public bool IsHolding { get; private set; }

    /// <summary>Where the present press began, in the window: what the hand meant, also if it has strayed a bit since.</summary>
    public Vector2 Pressed { get; private set; }

    /// <summary>What is meant even when the edge of something else is in front of it.</summary>
    public Predicate<SceneObject>? Prefers { get; set; }

    /// <summary>A window lies over the field.</summary>
    private static bool IsCovered => VelmoreBase.UI is { CurrentPage: not (Page.Base or Page.None) };

    private static bool IsTouched => VelmoreBase.DevelopmentInfo?.PlatformType == PlatformType.Mobile;

    /// <summary>A narrow window is looked at from farther away.</summary>
    private float Farther => MathF.Max(1, leastWidth / MathF.Max(1, (float)Size.Width / Size.Height));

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

    /// <summary>The camera lies this way from a thing, when the view is turned by so many degrees from where it began.</summary>
    public Vector3 Towards(float turn) => Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(new Vector3(swipeConstraints.current, _startTurn + turn, 0)));

    /// <summary>
    /// Glides until all between two corners shows beside the panels, the view being turned by so many degrees from where it
    /// began; or until the player takes hold of it.
    /// </summary>
    public void Frame(Vector3 least, Vector3 most, float turn = 0, float speed = GlideSpeed)
    {
        var rotation = Angles.FromEuler(new Vector3(swipeConstraints.current, _startTurn + turn, 0));
        var (back, (width, height)) = (Quaternion.Inverse(rotation), Size);
        var tall = MathF.Tan(_fieldOfView * MathF.PI / 360) * MathF.Max(1, (float)height / width);
        var free = width < height ? FreeUpright : Free;
        var middle = ((least + most) / 2) with { Y = Transform.Position.Y };
        var place = middle;
        var zoom = MathF.Min(zoomConstraints.max, -Closest);
        while (true)
        {
            var seen = Vector4.Zero;
            place = middle;
            // The nearer edge is larger than the farther one: the middle is found in a few steps.
            for (var step = 0; step < 4; step++)
            {
                seen = Seen(zoom * Farther);
                var (aside, up) = ((free.X + free.Z - seen.X - seen.Z) / 2, (free.Y + free.W - seen.Y - seen.W) / 2);
                var unit = -zoom * Farther * tall;
                place -= Vector3.Transform(Vector3.UnitX, rotation) * (aside * unit * width / height);
                place -= Vector3.Normalize(Vector3.Transform(Vector3.UnitZ, rotation) with { Y = 0 }) * (up * unit / MathF.Sin(swipeConstraints.current * MathF.PI / 180));
            }

            if (zoom <= zoomConstraints.min || (seen.Z - seen.X <= free.Z - free.X && seen.W - seen.Y <= free.W - free.Y)) break;
            zoom = MathF.Max(zoom - 1, zoomConstraints.min);
        }

        (_goal, _framed) = ((place, zoom, _startTurn + turn, speed), (least, most, turn));

        Vector4 Seen(float distance)
        {
            var seen = new Vector4(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
            for (var corner = 0; corner < 8; corner++)
            {
                var point = new Vector3((corner & 1) == 0 ? least.X : most.X, (corner & 2) == 0 ? least.Y : most.Y, (corner & 4) == 0 ? least.Z : most.Z);
                var way = Vector3.Transform(point - place, back);
                var unit = MathF.Max(way.Z - distance, 1) * tall;
                var (x, y) = (way.X / unit * height / width, way.Y / unit);
                seen = new Vector4(MathF.Min(seen.X, x), MathF.Min(seen.Y, y), MathF.Max(seen.Z, x), MathF.Max(seen.W, y));
            }

            return seen;
        }
    }

    /// <summary>What a tap at a place of the window would meet.</summary>
    public bool TryFind(Vector2 place, out RayHit hit)
    {
        hit = default;
        if (camera == null || !Area.Contains(place) || World.UI.Hit(place) != null) return false;
        var ray = camera.RayThrough(place);
        if (!World.Physics.Ray(ray.Origin, ray.Direction, out hit, cast, mask)) return false;
        if (Prefers is { } prefers)
        {
            World.Physics.RayAll(ray.Origin, ray.Direction, _hits, hit.Distance + Behind, mask);
            foreach (var other in _hits)
                if (prefers(other.Object)) hit = other;
        }

        return hit.Object.Tag is "Block" or "Field";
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
        (_start, _startTurn) = (Transform.Position, Transform.LocalEuler.Y);
        _fieldOfView = camera?.FieldOfView ?? 0;
    }

    protected override void OnFrame()
    {
        FitWidth();
        if (IsCovered) return;
        if (Hold()) return;
        Glide();
        if (IsTouched) Touch();
        else Mouse();
    }

    /// <summary>Whether the present press is a hold, up to the frame in which it ends.</summary>
    private bool Hold()
    {
        var input = World.Input;
        if (input.PointerPressed(0)) _pressedAt = World.Time.Now;
        if (IsHolding)
        {
            IsHolding = input.PointerHeld(0);
            return true;
        }

        IsHolding = holdTime > 0 && !_inMove && input.PointerHeld(0) && !input.PointerHeld(1) && input.Touches.Count < 2 && !input.PointerPressed(0)
            && World.Time.Now - _pressedAt > holdTime && !IsDrag(input.PointerPosition) && TryFind(Pressed, out _);
        return IsHolding;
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
        if (touches is [{ Phase: TouchPhase.Began } first]) Pressed = first.Position;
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
        if (right && !left && Below(input.PointerPosition - input.PointerDelta) is { } from && Below(input.PointerPosition) is { } to) Pull(from - to);
        if (input.PointerPressed(0)) Pressed = input.PointerPosition;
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

        ZoomTo(input.PointerPosition, input.Wheel.Y * WheelPixels);
        if (left && right)
        {
            (_inMove, _checkInput) = (true, false);
            Shift(new Vector2(input.Axis(nameof(Axis.Mouse_X)), input.Axis(nameof(Axis.Mouse_Y))) * WheelPixels);
        }

        if (_checkInput && input.PointerReleased(0)) Tap(input.PointerPosition);
    }

    private bool IsDrag(Vector2 place) => _inMove || Vector2.Distance(place, Pressed) > Size.Height * TapShare;

    private bool Turn(Vector2 way)
    {
        if (way.Length() < LeastDrag) return false;
        LetGo();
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
        LetGo();
        zoomConstraints.Plus(World.Time.Delta * pixels * zoomSpeed);
        SetZoom(zoomConstraints.current);
        return true;
    }

    /// <summary>Whoever comes closer comes closer to what he points at.</summary>
    private void ZoomTo(Vector2 place, float pixels)
    {
        var before = Below(place);
        if (!Zoom(pixels) || pixels < 0 || before is not { } meant || Below(place) is not { } seen) return;
        MoveBy(meant - seen);
    }

    /// <summary>Where the present level lies under a place of the window.</summary>
    private Vector3? Below(Vector2 place)
    {
        if (camera?.RayThrough(place) is not { Direction.Y: < -0.1f } ray) return null;
        return ray.Origin + (ray.Direction * ((Transform.Position.Y - ray.Origin.Y) / ray.Direction.Y));
    }

    private void Glide()
    {
        if (_goal is not { } goal) return;
        var share = Math.Clamp(goal.Speed * World.Time.Delta, 0, 1);
        var way = (goal.Place - Transform.Position) with { Y = 0 };
        var turn = MathF.IEEERemainder(goal.Turn - Transform.LocalEuler.Y, 360);
        Transform.Position += way * share;
        Transform.LocalEuler += new Vector3(0, turn * share, 0);
        zoomConstraints.current += (goal.Zoom - zoomConstraints.current) * share;
        SetZoom(zoomConstraints.current);
        if (way.Length() < LevelReached && MathF.Abs(turn) < 1 && MathF.Abs(goal.Zoom - zoomConstraints.current) < LevelReached) _goal = null;
    }

    private void LetGo() => (_goal, _framed) = (null, null);

    /// <summary>The field follows the pointer.</summary>
    private void Pull(Vector3 way)
    {
        if (way.Length() < LevelReached / 10) return;
        LetGo();
        MoveBy(way with { Y = 0 });
    }

    private void MoveBy(Vector3 step)
    {
        var place = Transform.Position + step;
        Transform.Position = new Vector3(
            Math.Clamp(place.X, _start.X - reach, _start.X + reach), Transform.Position.Y, Math.Clamp(place.Z, _start.Z - reach, _start.Z + reach));
    }

    /// <summary>Slower the higher the zoom's value is.</summary>
    private void Shift(Vector2 way)
    {
        (_inMove, _checkInput) = (true, false);
        LetGo();
        if (camera == null) return;
        var speed = World.Time.Delta * movementSpeed * (2 - zoomConstraints.Percent);
        var step = Vector3.Transform(new Vector3(way.X, 0, way.Y), camera.Transform.Rotation) * speed;
        MoveBy(step);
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
        if (_framed is { } framed) Frame(framed.Least, framed.Most, framed.Turn);
        ExtensionsBase.Reaction(StaticType.UI, Message.Movement, direction);
    }

    private void Rise(float height) => Transform.LocalPosition += Vector3.UnitY * height;
}
