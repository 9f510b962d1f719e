using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>
/// A car on its way from waypoint to waypoint: the player's, which drives while the screen is held, and all others of the
/// road, which keep their speed. This part steers; the others tell how an attempt begins and ends, and what it looks like.
/// </summary>
public partial class VehicleDromlet : VelmoreBase
{
    private const string PlayerLayer = "VehiclePlayer";
    private const string OtherLayer = "VehicleOther";
    private const string WreckLayer = "ParallelWorld";

    /// <summary>Seconds from full speed to a stand, when the car may not go on.</summary>
    private const float StopTime = 0.3f;

    private const float OverGround = 0.05f;
    private const float LeastSpeedToTurn = 0.5f;
    private const float MostClimb = 12;

    public Settings settings = new();
    public Body rigidbody = null!;
    public Transform modelParent = null!;

    /// <summary>Distance since the last crash, and the best one.</summary>
    public ReferenceGetter? scores;
    public ReferenceGetter? bestScores;

    public float rotationSpeed = 8;

    /// <summary>How near a waypoint counts as reached, for all but the player.</summary>
    public float pointDistance = 2;

    /// <summary>The player's car never stands by the player's will.</summary>
    public float minSpeed = 3;

    private static readonly List<RayHit> Hits = [];

    private Clamper _speed = new(0, 0, 0);
    private Clamper _acceleration = new(0, 0, 0);
    private Clamper _reduction = new(0, 0, 0);
    private Way? _way;
    private Waypoint? _nextWaypoint;
    private Waypoint? _lastWaypoint;
    private int _nextWaypointIndex;
    private bool _oldInput;
    private float _rolling;
    private float _fullDistance;
    private float _currentDistance;
    private double _moveDistance;
    private Vector3 _oldPosition;

    /// <summary>The way ended: at its last waypoint, or in a crash.</summary>
    public event Action<VehicleDromlet, bool>? OnEndMove;

    /// <summary>Tells the share of the way that is done.</summary>
    public event Action<float>? OnMove;

    public CameraSystemDromlet? Camera { get; set; }

    public LevelDromlet? LevelDromlet { get; set; }

    public bool IsMe { get; private set; }

    public bool IsTrain { get; set; }

    public bool IsCrashed
    {
        get;
        private set
        {
            field = value;
            _wreck?.SetActive(value);
        }
    }

    public bool KinematicOnCrash { get; set; }

    public bool CanRotate { get; set; } = true;

    public bool CanMove { get; set; }

    public bool InputOn { get; set; }

    public float DistancePercent => _fullDistance > 0 ? Math.Clamp(1 - (_currentDistance / _fullDistance), 0, 1) : 0;

    public Way? Way => _way;

    /// <summary>Where it drives to.</summary>
    public Waypoint? NextWaypoint => _nextWaypoint;

    public void SetSpeed(Clamper clamper) => _speed = clamper;

    /// <summary>Puts the car onto a way: at a waypoint of it, or else at the first one.</summary>
    public void SetWay(Way? way, Waypoint? waypoint = null)
    {
        _way = way;
        if (way is not { Waypoints: [var first, ..] }) return;
        SetWaypoint(way, waypoint ?? first);
        ResetWay();
        MeasureWay();
    }

    /// <summary>The number is the place in the way: waypoints need not be numbered.</summary>
    public void SetWaypoint(Way way, Waypoint waypoint)
    {
        _nextWaypoint = waypoint;
        _nextWaypointIndex = Math.Max(0, Array.LastIndexOf(way.Waypoints, waypoint));
    }

    /// <summary>Stands still on the ground at a point. Of several grounds, one above the other, it is the nearest.</summary>
    public void SetPosition(Vector3 point)
    {
        _rolling = 0;
        rigidbody.Velocity = rigidbody.AngularVelocity = Vector3.Zero;
        Transform.Position = Ground(point) is { } ground ? ground + new Vector3(0, OverGround, 0) : point;
        _oldPosition = Transform.Position;
    }

    protected override void OnFrame()
    {
        if (IsMe && CanMove) Accelerate();
    }

    protected override void OnPhysics()
    {
        if (!IsCrashed) Move();
    }

    private void Accelerate()
    {
        var pressed = Pedal.IsHeld(World);
        if (pressed && InputOn)
        {
            _speed.current = MathF.Min(_speed.current + (_acceleration.current * World.Time.Delta), _speed.max);
        }
        else
        {
            _speed.current = MathF.Max(_speed.current - (_reduction.current * World.Time.Delta), _speed.min);
            if (_oldInput && _speed.current > _speed.min + 1) DrawSkidmarks();
        }

        _oldInput = pressed;
    }

    private void Move()
    {
        var step = World.Time.Delta;
        var drives = CanMove && (!IsMe || InputOn) && _nextWaypoint != null;
        _rolling = drives ? _speed.current : MathF.Max(0, _rolling - (_speed.max / StopTime * step));
        var turn = 0f;
        if (drives)
        {
            var ahead = (_nextWaypoint!.Transform.Position - Transform.Position) with { Y = 0 };
            turn = ExtensionMethods.AngleSigned(Transform.Forward with { Y = 0 }, ahead, Vector3.UnitY);
            Reach(ahead.Length());
        }

        foreach (var wheel in _wheels) wheel.SetAngle(turn, step);
        var turns = drives && CanRotate && _rolling > LeastSpeedToTurn;
        rigidbody.AngularVelocity = new Vector3(0, turns ? turn * Angles.ToRadians * rotationSpeed : 0, 0);
        var forward = Transform.Forward with { Y = 0 };
        var climb = Ground(Transform.Position) is { } ground ? Math.Clamp((ground.Y + OverGround - Transform.Position.Y) / step, -MostClimb, MostClimb) : 0;
        rigidbody.Velocity = (forward * _rolling) with { Y = climb };
        Measure();
    }

    private void Reach(float distance)
    {
        var point = _nextWaypoint!;
        if (distance >= (IsMe ? point.Radius : pointDistance)) return;
        if (IsMe && point.Type == WaypointType.Stop) SetPassenger();
        _nextWaypointIndex++;
        if (_nextWaypointIndex >= _way!.Waypoints.Length) EndWay(true);
        else _nextWaypoint = _way.Waypoints[_nextWaypointIndex];
    }

    private void Measure()
    {
        if (!IsMe || !InputOn || _lastWaypoint == null) return;
        _currentDistance = Vector3.Distance(_lastWaypoint.Transform.Position, Transform.Position);
        OnMove?.Invoke(DistancePercent);
        _moveDistance += Vector3.Distance(Transform.Position, _oldPosition);
        _oldPosition = Transform.Position;
        scores?.GetData<DataResource>()?.Set(Math.Round(_moveDistance));
    }

    private void MeasureWay()
    {
        if (_lastWaypoint == null || _nextWaypoint == null) return;
        _fullDistance = _currentDistance = Vector3.Distance(_lastWaypoint.Transform.Position, _nextWaypoint.Transform.Position);
    }

    private Vector3? Ground(Vector3 place)
    {
        World.Physics.RayAll(place + new Vector3(0, 5, 0), -Vector3.UnitY, Hits, 100, World.Layers.Mask("Default", "Bridge"), triggers: false);
        Vector3? nearest = null;
        foreach (var hit in Hits)
            if (nearest is not { } best || MathF.Abs(hit.Point.Y - place.Y) < MathF.Abs(best.Y - place.Y)) nearest = hit.Point;
        return nearest;
    }
}
