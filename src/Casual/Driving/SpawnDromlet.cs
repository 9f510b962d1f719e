using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>The player's start (team 0), or a place from which cars drive over a road, wave after wave (team 1).</summary>
public class SpawnDromlet : Spawn
{
    private const string Vehicle = "Prefabs/Vehicles/vehicles.logic";
    private const string PoolName = "vehicle_logic";
    private const float TrainSpeed = 25;

    /// <summary>Seconds for each unit between here and the signal, at full speed.</summary>
    private const float SignalDelay = 0.015f;

    /// <summary>Cars of a wave.</summary>
    public int count = 1;

    /// <summary>Seconds between two of them.</summary>
    public Clamper spawnDelay = new(1.5f, 1.5f, 1.5f);

    public Way? way;

    /// <summary>All cars of this place share it, so they never run into each other.</summary>
    public Clamper speed = new(7, 10, 10);

    public Template[] randomModels = [];
    public bool canRotation;

    /// <summary>Waves of a run.</summary>
    public int cycles = 1;

    public Clamper cycleDelay = new(3, 3, 3);

    /// <summary>Below zero the road has been busy for that long when the run begins.</summary>
    public Clamper startDelay = new(0, 0, 0);

    public bool spawnOnStart;
    public bool kinematicOnCrash;
    public SceneObject?[] signalGameObjects = [];

    private readonly List<VehicleDromlet> _spawned = [];
    private readonly List<VehicleDromlet> _crashed = [];
    private readonly List<Routine> _signals = [];
    private Routine? _spawnCoroutine;
    private bool _isBlocked;

    public Way? Way => way;

    private static VehicleDromlet? Player => (ExtensionsBase.Instance(StaticType.GameManager) as GameControllerDromlet)?.Vehicle;

    /// <summary>Starts a run, unless one is on or the road is blocked by a crash.</summary>
    public void Spawn()
    {
        if (_isBlocked || _spawnCoroutine != null || count <= 0 || cycles <= 0) return;
        speed.current = speed.RandomValue();
        _spawnCoroutine = StartRoutine(Run());
    }

    /// <summary>Everything from the start, on an empty road.</summary>
    public void ResetSpawn()
    {
        DeleteCrashes();
        StopRoutines();
        _spawnCoroutine = null;
        _isBlocked = false;
        Clear();
        Spawn();
    }

    /// <summary>Takes the wrecks off the road, and who drove there with them. It stays closed until the next start.</summary>
    public void DeleteCrashes()
    {
        foreach (var vehicle in _crashed)
        {
            if (!vehicle.Exists() || !vehicle.IsCrashed) continue;
            _spawned.Remove(vehicle);
            PutIntoPool(vehicle);
        }

        _crashed.Clear();
        if (_isBlocked) Clear();
    }

    public VehicleDromlet? Spawn(Way? way)
    {
        if (GetVehicle() is not { } vehicle) return null;
        vehicle.Object.Name = "vehicle";
        vehicle.Transform.Rotation = Transform.Rotation;
        vehicle.Init(false);
        Player?.Forget(vehicle);
        vehicle.SetSpeed(speed);
        vehicle.KinematicOnCrash = kinematicOnCrash;
        vehicle.SetModel(randomModels.RandomElement());
        vehicle.SetWay(way);
        vehicle.CanRotate = canRotation;
        vehicle.CanMove = true;
        vehicle.OnEndMove += OnEndWay;
        vehicle.IsTrain = speed.min > TrainSpeed;
        foreach (var signal in signalGameObjects)
        {
            if (signal == null) Log.Error("SignalGameObject is null!!!", this);
            else _signals.Add(StartRoutine(PlaySignal(signal)));
        }

        return vehicle;
    }

    public VehicleDromlet? GetVehicle() => Pool?.Get<VehicleDromlet>(PoolName, Vehicle);

    public void PutIntoPool(VehicleDromlet vehicle)
    {
        vehicle.OnEndMove -= OnEndWay;
        Pool?.PutIntoPool(PoolName, vehicle);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (spawnOnStart) Spawn();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Clear();
    }

    private IEnumerator Run()
    {
        yield return null;
        // What has passed already of the time to wait
        var passed = 0f;
        if (Wait(startDelay.RandomValue()) is { } first) yield return first;
        for (var cycle = 0; cycle < cycles; cycle++)
        {
            for (var i = 0; i < count; i++)
            {
                if (Spawn(way) is { } vehicle)
                {
                    _spawned.Add(vehicle);
                    if (passed > 0) MoveOn(vehicle, passed * speed.current);
                }

                if (Wait(spawnDelay.RandomValue()) is { } next) yield return next;
            }

            if (cycles >= 2 && Wait(cycleDelay.RandomValue()) is { } wave) yield return wave;
        }

        // The last car may have gone before the run's last pause.
        _spawnCoroutine = null;
        if (_spawned.Count == 0) Spawn();

        WaitSeconds? Wait(float seconds)
        {
            var left = seconds - passed;
            passed = MathF.Max(0, -left);
            return left > 0 ? new WaitSeconds(left) : null;
        }
    }

    /// <summary>Puts a car where it would be had it come earlier.</summary>
    private static void MoveOn(VehicleDromlet vehicle, float distance)
    {
        if (vehicle.Way is not { Waypoints: [var from, var to, ..] } way) return;
        vehicle.SetWay(way, to);
        vehicle.SetPosition(from.Transform.Position + (Vector3.Normalize(to.Transform.Position - from.Transform.Position) * distance));
    }

    private void OnEndWay(VehicleDromlet vehicle, bool success)
    {
        if (!success)
        {
            vehicle.OnEndMove -= OnEndWay;
            _crashed.Add(vehicle);
            vehicle.Crash();
            // Nobody drives into the wreck from behind.
            _isBlocked = true;
            StopRoutines();
            return;
        }

        _spawned.Remove(vehicle);
        PutIntoPool(vehicle);
        if (_spawned.Count == 0) Spawn();
    }

    private void StopRoutines()
    {
        StopRoutine(_spawnCoroutine);
        foreach (var signal in _signals) StopRoutine(signal);
        _signals.Clear();
    }

    private void Clear()
    {
        foreach (var vehicle in _spawned)
            if (vehicle.Exists()) PutIntoPool(vehicle);
        _spawned.Clear();
    }

    private IEnumerator PlaySignal(SceneObject signal)
    {
        yield return new WaitSeconds(Vector3.Distance(Transform.Position, signal.Transform.Position) * SignalDelay / (speed.current / speed.max));
        if (Player is { } player && signal.GetComponent<SignalLogic>() is { IsDestroyed: false } logic) logic.Play(player.Transform);
    }
}
