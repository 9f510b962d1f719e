using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Peoples the arena: free people, as many as the machine can take, and the bots' leaders.</summary>
public class AIDispatcherSingle : AIDispatcherBase
{
    /// <summary>People made in a frame; all at once would freeze the start of a match.</summary>
    private const int MadeInFrame = 8;

    private const float Around = 2;

    /// <summary>How many people are made for a match; the present value is that of the next one.</summary>
    public Clamper maxNeutralsCount = new(500, 750, 1000);

    /// <summary>How many of them walk about freely.</summary>
    public Clamper maxNeutralsOnScene = new(175, 250, 330);

    public int botsCount = 9;

    /// <summary>Seconds between two looks whether people are missing.</summary>
    public float timer = 0.025f;

    // What a machine needs for a full town.
    public int referenceMemoryMax = 3072;
    public int referenceFrequencyCPU = 2048;
    public int referenceFPS = 40;

    /// <summary>The size from which a bot's group hunts others.</summary>
    public Clamper agression = new(60, 80, 100);

    /// <summary>How often the leaders of low ranks run about in place of gathering people, 0 to 1.</summary>
    public float roaming = 0.5f;

    /// <summary>People who come when a leader was taken.</summary>
    public int killBonus = 10;

    public List<string> nicks = [];

    /// <summary>Hidden, and all that is below it.</summary>
    public Transform? poolParent;

    [ContentKey("row")]
    public string dataPerfomanceId = "resources.perfomance";

    /// <summary>The chance of a bot to begin with ten people more.</summary>
    public float bonusProbability = 0.07f;

    private readonly Dictionary<int, int> _teams = [];
    private readonly List<AI> _bots = [];
    private readonly Queue<ColliderInfoHaslow> _pool = new();
    private DataUnitsHaslow? _dataUnits;
    private DataResource? _dataPerfomance;
    private Routine? _botsCoroutine;
    private bool _started;
    private bool _isPoolMade;
    private int _number;

    public override List<string> Nicks
    {
        get => nicks;
        set => nicks = value;
    }

    /// <summary>Free people, and the size of each team.</summary>
    public IReadOnlyDictionary<int, int> Teams => _teams;

    private MeetingPlaces Places => field ??= new MeetingPlaces(World);

    private static GameManagerHaslow? Manager => ExtensionsBase.Instance(StaticType.GameManager) as GameManagerHaslow;

    private DataUnitsHaslow? DataUnits => _dataUnits ??= GetDatas<DataUnitsHaslow>(ReferenceType.Units);

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ProfileLoaded:
                _dataPerfomance = GetData<DataResource>(ReferenceType.Resources, dataPerfomanceId);
                Size((float)(_dataPerfomance?.Value ?? 0));
                break;
            case Message.SetPage when parameters.Get<Page>() == Page.Respawn:
                EndGame();
                break;
            case Message.SetPage when parameters.Get<Page>() == Page.Base:
                EndGame();
                DestroyBots();
                break;
            case Message.GamePhase when parameters.Get<GamePhase>() == GamePhase.Game:
                StartGame();
                break;
            case Message.GamePhase when parameters.Get<GamePhase>() == GamePhase.Result:
                EndGame();
                break;
        }
    }

    /// <summary>Makes a unit a bot: a leader, or with team -1 somebody who belongs to nobody.</summary>
    public override void SetBot(IColliderInfo bot, int team, Data? data)
    {
        if (bot is not ColliderInfoHaslow unit || Manager is not { } manager) return;
        var controller = manager.PrepareToBattle(unit.Object, data?.ReferenceId ?? "", false, team);
        var brain = new AIPlessik(unit.Object) { AgressionCount = (int)agression.RandomValue(), AttackDistance = team == -1 ? 3 : 7, Neutral = team == -1, Roaming = roaming };
        controller.AI = brain;
        brain.Spawns = Near(unit.Transform.Position);
        brain.AddAction(AIStatus.Calmness, ActionsFactory.CreateSearch(false, 0.01f, brain));
        if (team != -1) Lead(brain, unit.Player?.Rank?.Level ?? 1);
        _teams[team] = _teams.GetValueOrDefault(team) + 1;
        _bots.Add(brain);
        unit.Object.Name = $"Bot[{unit.Object.Name}]" + (team == -1 ? "" : $"; Team: {team}; Number: {_number}; Agression:{brain.AgressionCount}; Spawns: {brain.Spawns.Count}");
        unit.Init();
        _number++;
    }

    /// <summary>People appear around a point; -1 for as many as come when a leader was taken.</summary>
    public override void SpawnBots(Vector3 position, int count)
    {
        if (!_started || DataUnits?.Neutral is not { } neutral) return;
        for (var left = count == -1 ? killBonus : count; left > 0; left--)
        {
            var angle = World.Random.Range(0, MathF.Tau);
            var place = position + (new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * World.Random.Range(0, Around));
            if (Make(-1, neutral, Navigation?.GetPoint(place) ?? place) is not { } unit) return;
            unit.Spawned = true;
            SetBot(unit, -1, neutral);
        }
    }

    public override void SetOwner(int oldTeam, int newTeam, IAI bot)
    {
        // A leader belongs to nobody, and yet to his team.
        if (bot is AI { Main: true, PController: { } leader }) oldTeam = leader.Team;
        _teams[oldTeam] = _teams.GetValueOrDefault(oldTeam) - 1;
        _teams[newTeam] = _teams.GetValueOrDefault(newTeam) + 1;
    }

    /// <summary>Finds out how full a town the machine can take: the weakest part counts.</summary>
    public void CalculatePerfomance()
    {
        var machine = World.Device.Machine;
        var frames = DevelopmentInfo?.AvgFPS ?? referenceFPS;
        DevelopmentInfo?.EndAVG();
        var share = Math.Min(
            Math.Min(Share("RAM", machine.Memory, referenceMemoryMax), Share("CPU", (float)machine.Speed * 1000, referenceFrequencyCPU)),
            Share("FPS", frames, referenceFPS));
        _dataPerfomance?.Set(share);
        Size(share);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.UI);
    }

    private static List<Transform> Near(Vector3 position)
    {
        var near = RespawnController?.GetNear(-1, position, 30, int.MaxValue) ?? [];
        while (near.Count > 3) near.RemoveAt(World.Current.Random.Range(0, near.Count));
        return near;
    }

    /// <summary>Beginners meet leaders who roam and rarely hunt.</summary>
    private static void Lead(AI brain, long level)
    {
        brain.Main = true;
        if (level > 6) return;
        brain.AgressionCount *= level <= 3 ? 3 : 2;
        brain.SearchDistance = level <= 3 ? 70 : 40;
    }

    private float Share(string name, float value, float reference)
    {
        // What the system does not tell is taken to be enough.
        var share = value > 0 ? Math.Clamp(value / reference, 0, 1) : 1;
        Log.Info($"{name}: {value} / {reference} = {share}", this);
        return share;
    }

    private void Size(float share)
    {
        maxNeutralsCount.SetByPercent(share);
        maxNeutralsOnScene.SetByPercent(share);
    }

    private void StartGame()
    {
        StopRoutine(_botsCoroutine);
        (_started, _isPoolMade, _number) = (true, false, 0);
        _teams.Clear();
        DevelopmentInfo?.StartAVG();
        _botsCoroutine = StartRoutine(Populate());
    }

    private void EndGame()
    {
        if (!_started) return;
        CalculatePerfomance();
        _started = false;
        foreach (var brain in _bots)
        {
            brain.Enabled = false;
            if (brain.PController.Exists()) brain.PController.Enabled = false;
        }
    }

    private void DestroyBots()
    {
        StopRoutine(_botsCoroutine);
        foreach (var brain in _bots) brain.Unit.Destroy();
        foreach (var unit in _pool) unit.Object.Destroy();
        _bots.Clear();
        _pool.Clear();
    }

    private IEnumerator Populate()
    {
        if (DataUnits is not { Neutral: { } neutral } units) yield break;
        StartRoutine(FillPool(neutral));
        for (var left = (int)(maxNeutralsOnScene.current * 0.1f); left > 0; left--)
        {
            GetBotFromPool(neutral);
            yield return null;
        }

        var names = nicks.ToList();
        for (var team = 1; team <= botsCount; team++)
        {
            var skin = World.Random.Range(0, 101) <= 50 ? neutral : units.GetRandom([neutral, units.Current ?? neutral]) ?? neutral;
            if (Make(team, skin) is not { } unit) continue;
            SetBot(unit, team, skin);
            unit.Player!.Nick = names.GetAtRandom(0, names.Count, true) ?? $"Player_{team}";
            yield return null;
            yield return StartPeople(unit, neutral);
        }

        while (_started && (_pool.Count > 0 || !_isPoolMade))
        {
            yield return new WaitSeconds(timer);
            var missing = maxNeutralsOnScene.current - _teams.GetValueOrDefault(-1);
            if (missing <= 0) continue;
            for (var left = Math.Max(1, (int)(missing * 0.1f)); left > 0; left--)
            {
                GetBotFromPool(neutral);
                yield return null;
            }
        }
    }

    /// <summary>A bot of a higher rank begins with people, as a player of that rank does.</summary>
    private IEnumerator StartPeople(ColliderInfoHaslow leader, DataUnitHaslow neutral)
    {
        var (level, count) = (leader.Player?.Rank?.Level ?? 1, 0);
        for (var rank = 2; rank <= level - 2; rank++)
            if (Payer is { } payer && RankSystem?.GetRank(rank)?.Rewards.items is [var first, ..]) count += (int)first.GetAmount(payer);
        if (level >= 4 && World.Random.Value < bonusProbability) count += killBonus;
        for (; count > 0 && leader.Player is { IsDead: false, Recruiter: { } recruiter }; count--)
        {
            if (Make(-1, neutral, leader.Transform.Position) is not { } unit) yield break;
            SetBot(unit, -1, neutral);
            if (recruiter.SetMine(unit, false) is { } point) unit.Place(point.Position with { Y = 0 });
            yield return null;
        }
    }

    private IEnumerator FillPool(DataUnitHaslow neutral)
    {
        for (var i = 0; _started && i < maxNeutralsCount.current; i++)
        {
            if (i % MadeInFrame == MadeInFrame - 1) yield return null;
            if (Make(-1, neutral) is not { } unit) break;
            unit.Object.SetParent(poolParent?.Object);
            unit.Model?.SetParent(poolParent?.Object);
            _pool.Enqueue(unit);
        }

        _isPoolMade = true;
    }

    private void GetBotFromPool(DataUnitHaslow data)
    {
        if (!_pool.TryDequeue(out var unit)) return;
        unit.Object.SetParent(null);
        unit.Model?.SetParent(null);
        var meeting = Places.Next();
        if (meeting is { Place: var place }) unit.Place(place with { Y = 0 });
        SetBot(unit, -1, data);
        if (meeting is { Spots: { } spots } && unit.AI is { } brain) brain.Spawns = spots;
    }

    /// <summary>Somebody of a look, at a spawn point unless a place is given. Leaders keep away from each other.</summary>
    private ColliderInfoHaslow? Make(int team, DataUnitHaslow data, Vector3? place = null)
    {
        if (World.Templates.Find(data.Reference?.prefab ?? "")?.Create().GetComponent<ColliderInfoHaslow>() is not { } unit) return null;
        unit.Customizer?.SetData(data, Manager?.Dress(data, team));
        place ??= RespawnController?.GetPoint(-1, team == -1 ? 2 : 50)?.Position;
        unit.Place((place ?? Vector3.Zero) with { Y = 0 });
        return unit;
    }
}
