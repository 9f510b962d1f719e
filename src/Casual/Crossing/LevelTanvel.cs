using System.Numerics;
using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>The way of a level: strips of safe blocks, each with a road behind it, and the goal at the end.</summary>
public class LevelTanvel : VelmoreBase
{
    private const string Road = "road";
    private const string Neutral = "neutral";
    private const string Goal = "goal";
    private const float PropShare = 0.6f;
    private const float GardenRadius = 8;
    private const float PropRadius = 1.2f;

    public SpawnTanvel[] spawns = [];
    public Transform? root;

    /// <summary>Number of roads.</summary>
    public int blocksCount = 5;

    public LevelGeneratorBlock[] blocks = [];

    /// <summary>How much quicker its traffic comes and drives.</summary>
    public float pace = 1;

    /// <summary>What vehicles have at night.</summary>
    public Template? lights;

    /// <summary>What is new here: one line for each road, as long as the chain stands before it.</summary>
    [ContentKey("text")]
    public List<string> hints = [];

    /// <summary>Its own looks; without them it takes one of the game's.</summary>
    public LevelPreset? look;

    private readonly List<Dictionary<string, List<SceneObject>>> _instantiated = [];
    private readonly List<UnitTanvel> _units = [];
    private Dictionary<int, LevelGeneratorBlock>? _blocksDictionary;

    /// <summary>The places where followers walk to in the pen.</summary>
    public TreeList<SceneObject>? Homes => _instantiated[^1].GetValueOrDefault(Goal)?[0].Transform.FindRecursively("points")?.Object.Children;

    private Dictionary<int, LevelGeneratorBlock> BlocksDictionary
    {
        get
        {
            if (_blocksDictionary != null) return _blocksDictionary;
            _blocksDictionary = [];
            foreach (var kind in blocks) _blocksDictionary[kind.size] = kind;
            return _blocksDictionary;
        }
    }

    public bool IsGoal(int stage) => stage == _instantiated.Count - 1;

    /// <summary>Lays the way for a chain of so many, of the neutral blocks with these numbers.</summary>
    public void Generate(int startCount, int[]? blockIndexes)
    {
        var position = Vector3.Zero;
        for (var stage = 0; stage < blocksCount; stage++)
        {
            for (var i = 0; i < startCount + stage; i++) position = Create(stage, 1, Neutral, position, blockIndexes);
            position = Create(stage, 0, Road, position, null);
        }

        Create(blocksCount, 2, Goal, position, null);
        // The chain walks in over these before anybody plays.
        foreach (var block in _instantiated[0][Neutral]) block.GetComponentInChildren<CoinTanvel>()?.Object.SetActive(false);
    }

    public void Init()
    {
        if (spawns.Length > 0) return;
        spawns = [.. Object.GetComponentsInChildren<SpawnTanvel>()];
        foreach (var spawn in spawns) spawn.Adapt(this);
    }

    public void StartSpawn()
    {
        foreach (var spawn in spawns)
            if (spawn.team == 1) spawn.Spawn();
    }

    public void ResetSpawns()
    {
        foreach (var spawn in spawns)
            if (spawn.team == 1) spawn.ResetSpawn();
    }

    /// <summary>Where a follower stands.</summary>
    public Transform? GetBlock(int stageId, int index)
    {
        if (stageId < 0 || stageId >= _instantiated.Count) return Missing($"Block is too big: {stageId}");
        if (IsGoal(stageId)) return Homes is { Length: > 0 } homes ? homes[0].Transform : Missing($"goal is absent: {stageId}");
        if (!_instantiated[stageId].TryGetValue(Neutral, out var strip)) return Missing($"Blocks neutral are absent: {stageId}");
        return index >= 0 && index < strip.Count ? strip[index].Transform.FindRecursively("target_point") : Missing($"index is too big: {index}");
    }

    public int GetNeutralCount(int block) => _instantiated[block].GetValueOrDefault(Neutral)?.Count ?? 0;

    /// <summary>Puts a follower at the end of each strip but the first.</summary>
    public void SetFollowers(string path, List<Template> models)
    {
        foreach (var unit in _units) unit.Object.Destroy();
        _units.Clear();
        for (var stage = 1; stage < _instantiated.Count && GetNeutralCount(stage) > 0; stage++)
        {
            if (GetBlock(stage, GetNeutralCount(stage) - 1) is not { } place) continue;
            var unit = World.Templates.Create<UnitTanvel>(path, Object);
            unit.SetModel(models.RandomElement()?.Create());
            unit.SetPosition(place.Position);
            unit.Transform.Rotation = place.Rotation;
            unit.Index = unit.CurrentIndex = stage + 5;
            unit.CurrentStage = stage;
            unit.Hold(place.Object.GetComponent<TargetPointTanvel>());
            _units.Add(unit);
        }
    }

    /// <summary>The next one who waits; none when all have joined.</summary>
    public UnitTanvel? GetFollower()
    {
        if (_units.Count == 0) return null;
        var unit = _units[0];
        _units.RemoveAt(0);
        return unit;
    }

    public void SetProps(Template[] props)
    {
        // Nothing grows into a garden, nor into what stands beside a road.
        List<(Vector3 Place, float Radius)> taken = [.. World.FindAll<LevelBuilder>().Select(static garden => (garden.Transform.Position, GardenRadius))];
        foreach (var road in _instantiated.SelectMany(static stage => stage.GetValueOrDefault(Road) ?? []))
        {
            foreach (var body in road.Find("sides")?.GetComponentsInChildren<ModelRenderer>() ?? [])
                if (body.Model is { } model) taken.Add((body.Transform.Position, PropRadius + ((model.High - model.Low) with { Y = 0 }).Length() / 2 * body.Transform.LocalScale.X));
        }

        foreach (var stage in _instantiated)
        {
            if (!stage.TryGetValue(Neutral, out var strip)) continue;
            for (var i = 1; i < strip.Count - 1; i++)
            {
                if (World.Random.Range(0f, 1f) > PropShare || strip[i].Transform.FindRecursively("props_points") is not { } places) continue;
                if (places.Object.Children.RandomElement() is not { } place) continue;
                if (!taken.Exists(other => Vector3.Distance(other.Place, place.Transform.Position) < other.Radius)) props.RandomElement()?.Create(place);
            }
        }
    }

    protected override void OnStart()
    {
        Init();
        StartSpawn();
    }

    private Vector3 Create(int stage, int kind, string name, Vector3 position, int[]? blockIndexes)
    {
        var sort = BlocksDictionary[kind];
        var items = blockIndexes == null ? sort.items : [.. blockIndexes.Where(index => index < sort.items.Length).Select(index => sort.items[index])];
        var block = (sort.inOrder ? items[stage % items.Length] : items.RandomElement()!).Create((root ?? Transform).Object);
        block.Transform.Position = position;
        while (_instantiated.Count <= stage) _instantiated.Add([]);
        if (!_instantiated[stage].TryGetValue(name, out var same)) _instantiated[stage][name] = same = [];
        same.Add(block);
        return block.Transform.FindRecursively("end_point")?.Position ?? position;
    }

    private Transform? Missing(string text)
    {
        Log.Error(text, this);
        return null;
    }
}
