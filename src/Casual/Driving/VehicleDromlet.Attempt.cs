using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>An attempt: its start, the passenger, near misses, the crash and the revival.</summary>
public partial class VehicleDromlet
{
    private const string Touch = "Collider";
    private const float BoardingDistance = 1.6f;
    private const float PavementDistance = 4.2f;
    private const float AlightTime = 1.2f;
    private const float LeastBetweenMisses = 1;
    private const float WreckTime = 0.5f;

    private const float Jump = 5.5f;

    /// <summary>A wreck comes to rest on the road, before the trees and houses.</summary>
    private const float WreckDrag = 2.2f;

    [ContentKey("text")]
    public List<string> nearMissKeys = ["label_near_miss_0"];

    // Numbers of effects; below 0 there is none.
    public int effectPassenger = -1;
    public int effectMoney = -1;
    public int effectCrash = -1;

    /// <summary>Marks where the car was revived.</summary>
    public Template? fieldPrefab;

    private readonly HashSet<VehicleDromlet> _missed = [];
    private Vector3 _lastMissed;
    private Vector3 _crashPlace;
    private SceneObject? _passenger;
    private SceneObject? _boarding;
    private Routine? _passengerCoroutine;
    private Transform? _moneyEffect;
    private SceneObject? _fieldObject;

    /// <summary>Gets ready for a new attempt.</summary>
    public void Init(bool isMe)
    {
        IsMe = isMe;
        (_speed, _acceleration, _reduction) = (settings[SettingName.Speed], settings[SettingName.Accelerate], settings[SettingName.Reduction]);
        InputOn = !isMe;
        CanMove = false;
        Object.SetLayer(World.Layers.Index(isMe ? PlayerLayer : OtherLayer));
        StopBoarding();
        if (isMe)
        {
            _speed.current = _speed.min;
            scores?.GetData<DataResource>()?.Set(Math.Round(_moveDistance));
            Camera?.StartZoom();
            Camera?.SetTarget(Transform);
            Camera?.SetTargetPosition();
        }
        else
        {
            _speed.min = _speed.current = _speed.max;
        }

        _moneyEffect?.Object.SetActive(false);
        _fieldObject?.SetActive(false);
        RemoveSkidmarks();
    }

    /// <summary>The car listens to the player from now on.</summary>
    public void StartGame()
    {
        _speed.min = minSpeed;
        InputOn = true;
        CanMove = true;
        if (_passenger != null) Camera?.SetZoom(false);
    }

    /// <summary>The car stands on its four wheels at its waypoint.</summary>
    public void ResetWay()
    {
        rigidbody.IsKinematic = false;
        rigidbody.UsesGravity = false;
        rigidbody.Freeze = Freeze.RotationX | Freeze.RotationZ;
        SetPosition(_nextWaypoint!.Transform.Position);
        _lastWaypoint = _way!.Waypoints[^1];
        if (IsMe)
        {
            Camera?.SetTarget(Transform);
            Camera?.SetTargetPosition();
            _moveDistance = scores?.GetData<DataResource>()?.Value ?? 0;
            FollowGarage();
        }

        // Who rode along in the last attempt sits in the car already; the passenger of another level is gone with it.
        if (_passenger != LevelDromlet?.Passenger) _passenger = null;
        IsCrashed = false;
        rigidbody.Drag = 0;
        _missed.Clear();
    }

    /// <summary>
    /// Goes on from where a block of the road begins, the one next to the crash: there one sees who comes. How far
    /// the car has come stays counted.
    /// </summary>
    public void Revive()
    {
        if (_way?.Waypoints.Where(static point => point.Object.Parent?.Children[0] == point.Object).MinBy(point => Vector3.DistanceSquared(point.Position, _crashPlace)) is not { } near) return;
        SetWaypoint(_way, near);
        var points = _way.Waypoints;
        var ahead = _nextWaypointIndex + 1 < points.Length ? points[_nextWaypointIndex + 1].Transform.Position - near.Transform.Position : near.Transform.Forward;
        Transform.Rotation = Heading(ahead);
        ResetWay();
        Object.SetLayer(World.Layers.Index(PlayerLayer));
        StartGame();
        _speed.current = minSpeed;
        _fieldObject ??= fieldPrefab?.Create();
        if (_fieldObject == null) return;
        _fieldObject.SetActive(true);
        _fieldObject.Transform.Position = Transform.Position;
        _fieldObject.Transform.Rotation = Transform.Rotation;
    }

    public void EndWay(bool success)
    {
        StopBoarding();
        if (success && IsMe)
        {
            Camera?.SetZoom(true);
            PlayAttached(effectMoney, ref _moneyEffect);
            DrawSkidmarks();
            VibrationSystem?.Vibrate(300);
            if (_passenger is { IsDestroyed: false } rider) _passengerCoroutine = StartRoutine(Alight(rider));
        }

        InputOn = false;
        OnEndMove?.Invoke(this, success);
    }

    /// <summary>A jump, a thump, and the car lies where it falls.</summary>
    public void Crash()
    {
        if (IsCrashed) return;
        IsCrashed = true;
        _crashPlace = Transform.Position;
        CanMove = false;
        StopBoarding();
        _moveDistance = 0;
        if (IsMe)
        {
            if (scores?.GetData<DataResource>() is { } now && bestScores?.GetData<DataResource>() is { } best)
            {
                if (best.Value < now.Value) best.Set(now.Value);
                now.Set(0);
            }

            soundSettings?.Play(EffectTarget.Hit);
            if (effectCrash >= 0) Effects?.Play(effectCrash, Transform.Position + Vector3.UnitY, Quaternion.Identity);
            // It looks at the place, not after a car that tumbles away.
            Camera?.SetTarget(null);
            Camera?.Shake(0.7f);
            VibrationSystem?.Vibrate(300);
        }
        else
        {
            StartRoutine(LeaveRoad());
        }

        rigidbody.IsKinematic = KinematicOnCrash;
        if (KinematicOnCrash) return;
        rigidbody.Freeze = Freeze.None;
        rigidbody.UsesGravity = true;
        rigidbody.Drag = WreckDrag;
        rigidbody.Velocity = (rigidbody.Velocity * 0.7f) with { Y = Jump };
        rigidbody.AngularVelocity = new Vector3(World.Random.Range(-2f, 2f), World.Random.Range(-3f, 3f), World.Random.Range(-3.5f, 3.5f));
    }

    /// <summary>The passenger of the level comes to the car, if nobody rides in it.</summary>
    public void SetPassenger()
    {
        if (_passengerCoroutine == null && _passenger == null && LevelDromlet?.Passenger is { IsDestroyed: false } waiting) _passengerCoroutine = StartRoutine(Board(waiting));
    }

    /// <summary>A car that comes from the pool is another one, and can be missed again.</summary>
    public void Forget(VehicleDromlet vehicle) => _missed.Remove(vehicle);

    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsMe || !InputOn || IsCrashed || other.Object.Tag != Touch || other.Object.GetComponentInParent<VehicleDromlet>() is not { IsCrashed: false } vehicle) return;
        if (vehicle == this || _missed.Contains(vehicle) || Vector3.Distance(Transform.Position, _lastMissed) < LeastBetweenMisses) return;
        _lastMissed = Transform.Position;
        Log.Info($"{Object.Name} On Trigger Enter: {other.Object.Name}", this);
        _missed.Add(vehicle);
        if (LevelDromlet is { } level && Payer is { } payer)
        {
            var amount = Math.Round(level.RewardNearMissOnce?.GetAmount(payer) ?? 0);
            ExtensionsBase.Reaction(StaticType.UI, Message.Annoncement, amount, (nearMissKeys.RandomElement() ?? "").Translate(), Transform);
            level.NearMissCount++;
        }

        // The other driver has seen it too: he stands on the brake.
        vehicle.DrawSkidmarks();
        Camera?.Shake(0.3f);
        VibrationSystem?.Vibrate(45);
        soundContainer?.Play(vehicle.IsTrain ? "horn_train" : "horn_car", Transform.Position);
    }

    protected override void OnCollisionEnter(Contact contact)
    {
        if (!InputOn || IsCrashed || contact.Other.Object.Tag != Touch || contact.Other.Object.GetComponentInParent<VehicleDromlet>() is not { } other) return;
        // A car that waits for its player, or has arrived, is in nobody's way.
        if (other.IsMe && !other.InputOn && !other.IsCrashed) return;
        if (IsMe)
        {
            Log.Info($"{Object.Name} On Collision Enter: {contact.Other.Object.Name}", this);
            // Who is hit has not been missed.
            if (_missed.Remove(other) && LevelDromlet is { } level) level.NearMissCount--;
        }

        Crash();
        EndWay(false);
    }

    private static Quaternion Heading(Vector3 way) => Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), 0, 0);

    private IEnumerator Board(SceneObject passenger)
    {
        _boarding = passenger;
        CanMove = false;
        var animator = passenger.GetComponentInChildren<Animator>();
        animator?.SetBool("move", true);
        DrawSkidmarks();
        var walker = passenger.Transform;
        while (true)
        {
            if (passenger.IsDestroyed)
            {
                _passengerCoroutine = null;
                _boarding = null;
                CanMove = true;
                yield break;
            }

            var way = (Transform.Position - walker.Position) with { Y = 0 };
            if (way.Length() <= BoardingDistance) break;
            var share = MathF.Min(1, World.Time.Delta * 1.2f);
            walker.Position += way * share;
            walker.Rotation = Quaternion.Slerp(walker.Rotation, Heading(way), MathF.Min(1, share * 6));
            yield return null;
        }

        animator?.SetBool("move", false);
        _passenger = passenger;
        _boarding = null;
        passenger.SetActive(false);
        soundContainer?.Play("passenger", Transform.Position);
        Camera?.SetTarget(Transform);
        Camera?.SetZoom(false);
        _speed.current = _speed.min;
        _passengerCoroutine = null;
        CanMove = true;
        VibrationSystem?.Vibrate(75);
        if (effectPassenger >= 0) Effects?.Play(effectPassenger, Transform, true);
    }

    /// <summary>Home: out onto the pavement, and a wave to the driver.</summary>
    private IEnumerator Alight(SceneObject rider)
    {
        yield return new WaitSeconds(StopTime);
        if (rider.IsDestroyed) yield break;
        rider.SetActive(true);
        var animator = rider.GetComponentInChildren<Animator>();
        animator?.SetBool("move", true);
        var side = Vector3.Transform(Vector3.UnitX, Transform.Rotation);
        rider.Transform.Rotation = Heading(side);
        for (var time = 0f; time < AlightTime; time += World.Time.Delta)
        {
            rider.Transform.Position = Transform.Position + (side * float.Lerp(BoardingDistance, PavementDistance, time / AlightTime));
            yield return null;
            if (rider.IsDestroyed) yield break;
        }

        animator?.SetBool("move", false);
        rider.Transform.Rotation = Heading(-side);
    }

    /// <summary>Who was on the way to the car waits on the pavement again.</summary>
    private void StopBoarding()
    {
        StopRoutine(_passengerCoroutine);
        _passengerCoroutine = null;
        if (_boarding is { IsDestroyed: false } waiting)
        {
            waiting.GetComponentInChildren<Animator>()?.SetBool("move", false);
            waiting.Transform.LocalPosition = Vector3.Zero;
            waiting.Transform.LocalRotation = Quaternion.Identity;
        }

        _boarding = null;
    }

    private IEnumerator LeaveRoad()
    {
        yield return new WaitSeconds(WreckTime);
        if (IsCrashed) Object.SetLayer(World.Layers.Index(WreckLayer));
    }

    private void PlayAttached(int id, ref Transform? effect)
    {
        if (id < 0) return;
        effect = Effects?.Play(id, Transform, true);
        effect?.LocalRotation = Quaternion.Identity;
    }
}
