using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Peoples the arena: free people, as many as the machine can take, and the bots' leaders.</summary>
public partial class AIDispatcherSingle : AIDispatcherBase
{
    /// <summary>People made in a frame; all at once would freeze the start of a match.</summary>
    private const int MadeInFrame = 8;

    private const int HelpersInFrame = 2;

    private const float Around = 2;

    /// <summary>Seconds after which somebody comes the way of a player who sees nobody free.</summary>
    private const int Lonely = 2;

    /// <summary>Seconds between two groups that run towards a player who has fewer than this share of the largest crowd.</summary>
    private const int Rally = 5;
    private const float Behind = 0.7f;

    /// <summary>As near to the player as this those who come to him stroll.</summary>
    private const float Towards = 22;

    /// <summary>A party needs some seconds.</summary>
    private const int ComfortEnds = 8;

    /// <summary>Seconds that the player needs to leave what he sees now.</summary>
    private const float Soon = 2;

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

    /// <summary>People who stand around the player as the match begins: nobody should have to look for the first ones.</summary>
    public int welcome;

    /// <summary>How far from him.</summary>
    public Clamper welcomeDistance = new(11, 20, 34);

    /// <summary>How many come the player's way while he sees nobody, or lies behind: the further, the more.</summary>
    public Clamper company = new(4, 4, 12);

    /// <summary>People who come when a leader was taken.</summary>
    public int killBonus = 10;

    /// <summary>With so many seconds left, people run to the player if he lies behind, where he sees them; 0 for never.</summary>
    public int helpAt;

    /// <summary>How much of what he lacks to the largest group he gets as second; as third half as much, and so on.</summary>
    public float helpShare = 1;

    /// <summary>With so many seconds left there is a street party: many people on one square, for whoever comes first.</summary>
    public int[] partiesAt = [];

    /// <summary>How many come to it.</summary>
    public int partyGuests = 24;

    /// <summary>How many seconds it lasts.</summary>
    public float partyTime = 20;

    /// <summary>Another one for a player with fewer than this share of the largest crowd, so many seconds after the last one.</summary>
    public float comfortBelow = 0.6f;
    public int comfortEvery = 16;

    /// <summary>Up to this experience the player's rivals are smaller, at first the most.</summary>
    public float easyUntil = 600;

    /// <summary>How far people hear the rivals, in shares of the player's own distance; and in his first match.</summary>
    public float voice = 1.15f;
    public float easyVoice = 1;

    /// <summary>So many of them are weak then, and stroll where the player is.</summary>
    public int easyStrollers = 2;
    public float strollersVoice = 0.5f;

    /// <summary>Who has won so many matches more than he has lost meets rivals whom more people hear, up to this many times as far.</summary>
    public int eagerAfter = 3;
    public float eagerVoice = 1.6f;

    public List<string> nicks = [];

    /// <summary>Hidden, and all that is below it.</summary>
    public Transform? poolParent;

    [ContentKey("row")]
    public string dataPerfomanceId = "resources.perfomance";

    /// <summary>The chance of a bot to begin with ten people more.</summary>
    public float bonusProbability = 0.07f;

    private static readonly Color Festive = new(1, 0.89f, 0.48f);

    private readonly Dictionary<int, int> _teams = [];
    private readonly List<AI> _bots = [];
    private readonly Queue<ColliderInfoHaslow> _pool = new();
    private DataUnitsHaslow? _dataUnits;
    private DataResource? _dataPerfomance;
    private Routine? _botsCoroutine;
    private bool _started;
    private bool _isPoolMade;
    private int _number;
    private int _lonelyFor;
    private int _sinceCompany;
    private int _sinceParty;

    public override List<string> Nicks
    {
        get => nicks;
        set => nicks = value;
    }

    /// <summary>Free people, and the size of each team.</summary>
    public IReadOnlyDictionary<int, int> Teams => _teams;

    /// <summary>Somebody free who is nearest to the player, while he sees nobody.</summary>
    public SceneObject? Nearest { get; private set; }

    private MeetingPlaces Places => field ??= new MeetingPlaces(World);

    private static GameManagerHaslow? Manager => ExtensionsBase.Instance(StaticType.GameManager) as GameManagerHaslow;

    private static PlayerHaslow? Own => Manager?.Groups.FirstOrDefault(static group => group.IsMine);

    /// <summary>Where the player will soon be.</summary>
    private static Vector3? Ahead => Own is { } own ? own.Transform.Position + (((own.Controller as PController)?.Movement ?? Vector3.Zero) * Soon) : null;

    private DataUnitsHaslow? DataUnits => _dataUnits ??= ExtensionsBase.GetDatas<DataUnitsHaslow>(ReferenceType.Units);

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ProfileLoaded:
                _dataPerfomance = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, dataPerfomanceId);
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
            case Message.Timer when _started && parameters.Int() > 0:
                Hunt(parameters.Int());
                if (Crowded) Invite(parameters.Int());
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

    /// <summary>People come to look at something.</summary>
    public void Gather(Transform place, int count)
    {
        if (!_started || DataUnits?.Neutral is not { } neutral) return;
        for (var left = count; left > 0; left--) GetBotFromPool(neutral, Places.Near(place));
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

    private static long Long(string id) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Value ?? 0;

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
        (_hunter, _huntedFor, _restsFor) = (null, 0, FirstRest);
        StopRoutine(_botsCoroutine);
        (_started, _isPoolMade, _number, _lonelyFor, _sinceCompany, _sinceParty) = (true, false, 0, 0, 0, 0);
        _teams.Clear();
        DevelopmentInfo?.StartAVG();
        _botsCoroutine = StartRoutine(Populate());
    }

    private void EndGame()
    {
        if (!_started) return;
        CalculatePerfomance();
        (_started, Nearest) = (false, null);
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
        var day = Manager?.Day ?? new MatchDay();
        if (Own is { ColliderInfo: { } leader } own)
        {
            yield return StartPeople(leader, neutral, day.friends);
            if (day.giant == own.Team) own.SetGiant(true);
        }

        if (Crowded) yield return Welcome(neutral);
        for (var left = (int)(maxNeutralsOnScene.current * day.people * 0.1f); left > 0; left--)
        {
            GetBotFromPool(neutral);
            yield return null;
        }

        var names = nicks.ToList();
        for (var team = 1; team <= (day.crowds.Length > 0 ? day.crowds.Length : botsCount); team++)
        {
            var skin = World.Random.Range(0, 101) <= 50 ? neutral : units.GetRandom([neutral, units.Current ?? neutral]) ?? neutral;
            if (Make(team, skin, day.within > 0 ? Beside(day.within, day.giant == team ? GiantRoom : Room) : null) is not { } unit) continue;
            SetBot(unit, team, skin);
            unit.Player!.Nick = names.GetAtRandom(0, names.Count, true) ?? $"Player_{team}";
            SetVoice(unit, team);
            Send(unit, team, day);
            yield return null;
            yield return StartPeople(unit, neutral, day.crowds.Length > 0 ? day.crowds[team - 1] : RankPeople(unit));
            if (day.giant == team) unit.Player.SetGiant(true);
            if (day.areLoners) unit.Player.IsFeared = true;
        }

        while (_started && (_pool.Count > 0 || !_isPoolMade))
        {
            yield return new WaitSeconds(timer);
            var missing = (maxNeutralsOnScene.current * day.people) - _teams.GetValueOrDefault(-1);
            if (missing <= 0) continue;
            for (var left = Math.Max(1, (int)(missing * 0.1f)); left > 0; left--)
            {
                GetBotFromPool(neutral);
                yield return null;
            }
        }
    }

    /// <summary>Newcomers have somebody to rob: rivals who gather fewer people, and some weak ones near by. Who wins often meets eager ones.</summary>
    private void SetVoice(ColliderInfoHaslow unit, int team)
    {
        var (wins, played) = (Long("longs.wins"), Long("longs.matches"));
        var pride = Math.Clamp((float)((2 * wins) - played) / eagerAfter, 0, 1);
        var experience = (float)(ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")?.Value ?? 0) / easyUntil;
        var ease = 1 - Math.Clamp(MathF.Max(experience, pride), 0, 1);
        var strolls = team <= MathF.Ceiling(easyStrollers * ease);
        unit.Player!.Voice = float.Lerp(voice, strolls ? strollersVoice : easyVoice, ease) * float.Lerp(1, eagerVoice, pride);
        if (strolls && unit.AI is AIPlessik brain) brain.Haunt = static () => Own?.Transform.Position;
    }

    private IEnumerator Welcome(DataUnitHaslow neutral)
    {
        if (Own?.Transform.Position is not { } leader) yield break;
        for (var i = 0; i < welcome; i++)
        {
            var angle = (i + World.Random.Value) * MathF.Tau / welcome;
            var place = leader + (new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * welcomeDistance.RandomValue());
            GetBotFromPool(neutral, (Navigation?.GetPoint(place) ?? place, null));
            if (i % 4 == 3) yield return null;
        }
    }

    /// <summary>A bot of a higher rank begins with people, as a player of that rank does.</summary>
    private int RankPeople(ColliderInfoHaslow leader)
    {
        var (level, count) = (leader.Player?.Rank?.Level ?? 1, 0);
        for (var rank = 2; rank <= level - 2; rank++)
            if (Payer is { } payer && RankSystem?.GetRank(rank)?.Rewards.items is [var first, ..]) count += (int)first.GetAmount(payer);
        return level >= 4 && World.Random.Value < bonusProbability ? count + killBonus : count;
    }

    private IEnumerator StartPeople(ColliderInfoHaslow leader, DataUnitHaslow neutral, int count)
    {
        for (; count > 0 && leader.Player is { IsDead: false, Recruiter: { } recruiter }; count--)
        {
            if ((Fetch() ?? Make(-1, neutral)) is not { } unit) yield break;
            unit.Place(leader.Transform.Position with { Y = 0 });
            SetBot(unit, -1, neutral);
            if (recruiter.SetMine(unit, false) is { } point) unit.Place(point.Position with { Y = 0 });
            if (count % HelpersInFrame == 0) yield return null;
        }
    }

    /// <summary>Free people come the player's way, to his help, or to a street party.</summary>
    private void Invite(int left)
    {
        Accompany();
        if (left == helpAt) StartRoutine(Help());
        if ((Manager?.Day is { partiesAt.Length: > 0 } day ? day.partiesAt : partiesAt).Contains(left) || NeedsComfort(left)) StartRoutine(Party());
    }

    /// <summary>Nobody runs through empty streets for long: a group comes his way, and until it is seen the nearest person is pointed to.</summary>
    private void Accompany()
    {
        if (Own is not { IsDead: false } own || DataUnits?.Neutral is not { } neutral || Manager?.GetPlayers() is not [var first, ..]) return;
        var (nearest, least) = ((AI?)null, float.MaxValue);
        foreach (var brain in _bots)
        {
            if (brain is not { Neutral: true, Owner: null } || !brain.Unit.Exists()) continue;
            var distance = Vector3.DistanceSquared(brain.Transform.Position, own.Transform.Position);
            if (distance < least) (nearest, least) = (brain, distance);
        }

        var sees = nearest != null && MeetingPlaces.IsSeen(nearest.Transform.Position, 0);
        _lonelyFor = sees ? 0 : _lonelyFor + 1;
        _sinceCompany++;
        Nearest = sees ? null : nearest?.Unit;
        if (_lonelyFor < Lonely && (_sinceCompany < Rally || own.Count > first.Count * Behind)) return;
        if (Places.OnTheWay(Ahead ?? own.Transform.Position) is not { } place) return;
        (_lonelyFor, _sinceCompany) = (0, 0);
        for (var left = Math.Clamp((first.Count - own.Count) / 4, (int)company.min, (int)company.max); left > 0; left--)
        {
            // They come towards him: at the edge of the town, too, somebody is soon in sight.
            var (from, spots) = Places.Near(place);
            GetBotFromPool(neutral, (from, RespawnController?.GetNear(-1, own.Transform.Position, Towards, int.MaxValue) is { Count: > 0 } near ? near : spots));
        }
    }

    private bool NeedsComfort(int left) =>
        ++_sinceParty >= comfortEvery && left > ComfortEnds && Manager is { } manager && !manager.Party.Exists()
        && Own is { IsDead: false } own && own.Count < manager.GetPlayers()[0].Count * comfortBelow;

    private IEnumerator Help()
    {
        if (Manager?.GetPlayers() is not [var first, ..] || Own is not { } own) yield break;
        for (var left = (int)MathF.Ceiling((first.Count - own.Count) * helpShare / Math.Max(1, own.Position - 1)); left > 0 && own is { IsDead: false }; left -= HelpersInFrame)
        {
            SpawnBots(own.Transform.Position, Math.Min(left, HelpersInFrame));
            yield return null;
        }

        // After the seconds have been called out.
        yield return new WaitSeconds(1.5f);
        if (_started && UI?.CurrentPage == Page.Battle)
            Pages.Open(Page.BattleInfo, first.IsMine ? "help_lead" : "help_own", first.IsMine ? "help_hold" : "", Festive);
    }

    private IEnumerator Party()
    {
        if (DataUnits?.Neutral is not { } neutral || Own is not { } own) yield break;
        _sinceParty = 0;
        var rivals = Manager?.GetPlayers().FindAll(static group => group is { IsMine: false, IsDead: false }) ?? [];
        var lacks = rivals.Count > 0 ? rivals[0].Count - own.Count : 0;
        // Who lies behind has it near by, and the further behind, the larger it is.
        var isComfort = own.Count < (own.Count + lacks) * Behind;
        var place = own.Transform.Position;
        var square = isComfort
            ? Places.Comfort(place, rivals.FindAll(group => group.Count > own.Count).ConvertAll(static group => group.Transform.Position))
            : Places.Party(place, (rivals.Count > 0 ? rivals[0] : own).Transform.Position);
        if (square == null) yield break;
        Manager?.StartParty(square.Position);
        var sign = Manager?.Party;
        // What is a feast for thirty is nothing to a hundred and fifty.
        var guests = Math.Clamp(isComfort ? lacks / 2 : own.Count / 3, partyGuests, partyGuests * 3);
        for (var i = 0; i < guests; i++)
        {
            GetBotFromPool(neutral, Places.Near(square));
            if (i % HelpersInFrame == HelpersInFrame - 1) yield return null;
        }

        if (_started && UI?.CurrentPage == Page.Battle) Pages.Open(Page.BattleInfo, "party", "party_call", Festive);
        yield return new WaitSeconds(partyTime);
        if (Manager?.Party == sign) Manager?.EndParty();
    }

    private IEnumerator FillPool(DataUnitHaslow neutral)
    {
        for (var i = 0; _started && i < maxNeutralsCount.current * (Manager?.Day?.people ?? 1); i++)
        {
            if (i % MadeInFrame == MadeInFrame - 1) yield return null;
            if (Make(-1, neutral) is not { } unit) break;
            unit.Object.SetParent(poolParent?.Object);
            unit.Model?.SetParent(poolParent?.Object);
            _pool.Enqueue(unit);
        }

        _isPoolMade = true;
    }

    private ColliderInfoHaslow? Fetch()
    {
        if (!_pool.TryDequeue(out var unit)) return null;
        unit.Object.SetParent(null);
        unit.Model?.SetParent(null);
        return unit;
    }

    private void GetBotFromPool(DataUnitHaslow data, (Vector3 Place, List<Transform>? Spots)? meeting = null)
    {
        if (Fetch() is not { } unit) return;
        meeting ??= Places.Next(Ahead);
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
