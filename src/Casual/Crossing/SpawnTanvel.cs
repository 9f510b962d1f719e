using System.Collections;
using System.Numerics;
using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>Sends vehicles over a road, wave after wave: if it is of team 1.</summary>
public class SpawnTanvel : Spawn
{
    private const string Vehicle = "Prefabs/Units/units.logic";

    /// <summary>Who comes quicker than that is in the picture too late to be seen.</summary>
    private const float Visible = 15;

    private const float BeamStep = 0.012f;
    private const int Beams = 6;

    public int count = 1;

    /// <summary>Seconds between two vehicles.</summary>
    public Clamper spawnDelay = new(1.5f, 1.5f, 1.5f);

    /// <summary>Shared by all vehicles of the road, so they never run into each other.</summary>
    public Clamper speed = new(7, 10, 10);

    public Template[] randomModels = [];
    public int cycles = 1;
    public Clamper cycleDelay = new(3, 3, 3);
    public Clamper startDelay = new(0, 0, 0);
    public bool spawnOnStart;

    /// <summary>They warn of each vehicle, so many seconds before it sets off.</summary>
    public SignalLogic[] signalGameObjects = [];

    public float signalTime;

    /// <summary>Sheep have no headlights.</summary>
    public bool isUnlit;

    /// <summary>What a follower hears who is hit here.</summary>
    [ContentKey("text")]
    public string crashWord = "crossing_ouch";

    [ContentKey("sound")]
    public int crashSound = -1;

    private readonly List<UnitTanvel> _spawned = [];
    private LevelTanvel? _level;
    private int _sent;
    private Routine? _spawnCoroutine;
    private bool _isBlocked;

    /// <summary>Makes the traffic as quick as the level wants it.</summary>
    public void Adapt(LevelTanvel level)
    {
        _level = level;
        var pace = level.pace;
        speed *= Math.Max(1, Math.Min(pace, Visible / speed.max));
        spawnDelay /= pace;
        cycleDelay /= pace;
    }

    /// <summary>Starts a wave, unless one runs or the road is blocked by a crash.</summary>
    public void Spawn()
    {
        if (_isBlocked || _spawnCoroutine is { IsDone: false }) return;
        speed.current = speed.RandomValue();
        _spawnCoroutine = StartRoutine(SendWave());
    }

    public void ResetSpawn()
    {
        StopRoutine(_spawnCoroutine);
        Clear();
        _spawnCoroutine = null;
        _isBlocked = false;
        foreach (var signal in signalGameObjects) signal.IsHeld = false;
        Spawn();
    }

    public UnitTanvel SpawnUnit()
    {
        var vehicle = World.Templates.Create<UnitTanvel>(Vehicle, Object.Root);
        vehicle.speed = speed;
        vehicle.Road = this;
        vehicle.SetModel(randomModels.RandomElement()?.Create());
        vehicle.OnEndMove += OnEndWay;
        // Where two beams lie over each other, one is on top.
        if (!isUnlit && _level?.lights?.Create(vehicle.Object) is { } lights) lights.Transform.LocalPosition = new Vector3(0, BeamStep * (_sent++ % Beams), vehicle.HalfLength);
        vehicle.SetPosition(Transform.Position);
        vehicle.Transform.Rotation = Transform.Rotation;
        vehicle.CanMove = true;
        return vehicle;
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

    private void OnEndWay(UnitTanvel vehicle, bool success)
    {
        if (!success)
        {
            // Nobody drives through the wreck.
            _isBlocked = true;
            StopRoutine(_spawnCoroutine);
            foreach (var other in _spawned) other.CanMove = false;
            foreach (var signal in signalGameObjects) signal.IsHeld = true;
            return;
        }

        _spawned.Remove(vehicle);
        vehicle.Object.Destroy();
        if (_spawned.Count == 0) Spawn();
    }

    private IEnumerator SendWave()
    {
        yield return null;
        yield return new WaitSeconds(startDelay.RandomValue());
        for (var cycle = 0; cycle < cycles; cycle++)
        {
            for (var i = 0; i < count; i++)
            {
                foreach (var signal in signalGameObjects) signal.Play(null);
                if (signalTime > 0) yield return new WaitSeconds(signalTime);
                _spawned.Add(SpawnUnit());
                yield return new WaitSeconds(spawnDelay.RandomValue());
            }

            if (cycles >= 2) yield return new WaitSeconds(cycleDelay.RandomValue());
        }

        // The last vehicle may have gone before the wave's last pause.
        _spawnCoroutine = null;
        if (_spawned.Count == 0) Spawn();
    }

    private void Clear()
    {
        foreach (var vehicle in _spawned) vehicle.Object.Destroy();
        _spawned.Clear();
    }
}
