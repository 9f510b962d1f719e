using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>A level: its road, who drives on it, who waits at its start, and what near misses have earned.</summary>
public class LevelDromlet : VelmoreBase
{
    private const double NearMissShare = 0.1;

    public SpawnDromlet[] spawns = [];

    /// <summary>Where the player starts; the first one of team 0 if none is given.</summary>
    public SpawnDromlet? playerSpawn;

    private ReferenceRewardUniversal? _reward;
    private ReferenceRewardUniversal? _rewardNearMiss;
    private ReferenceRewardUniversal? _rewardNearMissOnce;

    public SpawnDromlet? PlayerSpawn => playerSpawn;

    public SceneObject? Passenger { get; private set; }

    public int NearMissCount { get; set; }

    /// <summary>For all near misses of the run, as many as there were when it was asked for first.</summary>
    public ReferenceRewardUniversal? RewardNearMiss => _rewardNearMiss ??= Share(NearMissCount);

    public ReferenceRewardUniversal? RewardNearMissOnce => _rewardNearMissOnce ??= Share(1);

    /// <summary>Lays the road of the blocks below "Blocks", and finds who starts on it.</summary>
    public void Init()
    {
        if (Object.GetComponentInChildren<BlockGenerator>() is { instantiated.Count: 0 } road)
        {
            road.instantiated = [.. road.Object.Children];
            road.Recalculate();
        }

        spawns = [.. Object.GetComponentsInChildren<SpawnDromlet>()];
        if (GetComponent<Land>() is { } land)
        {
            foreach (var spawn in spawns)
                if (spawn is { team: 1, randomModels.Length: 0 }) spawn.randomModels = land.cars;
        }

        playerSpawn ??= Array.Find(spawns, static spawn => spawn.team == 0);
    }

    public void StartSpawn() => Each(static spawn => spawn.Spawn());

    public void ResetSpawns()
    {
        foreach (var traffic in Object.GetComponentsInChildren<Traffic>()) traffic.Apply();
        Each(static spawn => spawn.ResetSpawn());
    }

    public void DeleteCrashes() => Each(static spawn => spawn.DeleteCrashes());

    public void CreateBuildings(SceneObject start, SceneObject end)
    {
        Place(start, "Blocks/block.start/building");
        Place(end, "Blocks/block.final/building");
    }

    public void CreatePassenger(SceneObject passenger)
    {
        Passenger?.Destroy();
        Passenger = passenger;
        Place(passenger, "Blocks/block.start/passenger");
    }

    /// <summary>A new run has earned nothing yet.</summary>
    public void StartGame(ReferenceRewardUniversal? reward)
    {
        _reward = reward;
        _rewardNearMiss = _rewardNearMissOnce = null;
    }

    public void EndGame() { }

    protected override void OnStart()
    {
        Init();
        StartSpawn();
    }

    private void Each(Action<SpawnDromlet> action)
    {
        foreach (var spawn in spawns)
            if (spawn.team == 1) action(spawn);
    }

    private void Place(SceneObject item, string path)
    {
        if (Object.Find(path) is { } place) item.Transform.SetParentEmpty(place.Transform);
        else Log.Error($"{path} is missing", this);
    }

    private ReferenceRewardUniversal? Share(int misses)
    {
        var share = _reward?.Clone();
        share?.amount = Math.Round(share.amount * NearMissShare * misses);
        return share;
    }
}
