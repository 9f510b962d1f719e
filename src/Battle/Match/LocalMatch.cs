using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A match on this device alone, with bots in the places of other players. To the rest of the game it is the connection, the
/// judge, the teams and the way of events. It begins with the battle and ends when the player leaves.
/// </summary>
public class LocalMatch : StaticBehaviour, IConnector, IMaster, ITeamManager, INetEventsDispatcher
{
    private const float FreeDistance = 2;

    /// <summary>Whoever has done so much damage has helped to beat somebody.</summary>
    private const float LeastHelp = 20;

    private static readonly StaticType[] Roles = [StaticType.Connector, StaticType.Master, StaticType.TeamManager, StaticType.NetEventsDispatcher];

    /// <summary>Players in a match whose mode says no number.</summary>
    public int maxPlayers = 6;

    /// <summary>The colours of the teams; bots join the smallest one.</summary>
    public Color[] colors = [new(0.24f, 0.56f, 0.87f), new(0.91f, 0.38f, 0.24f)];

    public string[] names = ["Hazel", "Bruno", "Milo", "Nora", "Otto", "Pippa", "Rufus", "Selma", "Tilda", "Viggo", "Wanda", "Yorick"];

    /// <summary>How well the bots fight.</summary>
    public BotSkill skill = new();

    /// <summary>That of the player's friends: they must not win for him.</summary>
    public BotSkill? skillOfFriends;

    /// <summary>That of the opponents while the player still has his first rank.</summary>
    public BotSkill? skillForBeginners;

    /// <summary>That of his friends in that time.</summary>
    public BotSkill? skillOfBeginnersFriends;

    private readonly Dictionary<int, Member> _members = [];

    /// <summary>What the player has done to each since that one came back.</summary>
    private readonly Dictionary<int, float> _dealt = [];

    private int _lastId;
    private bool _hasLevel;
    private int _kills;
    private int _figure;
    private bool _isHalted;
    private SceneObject? _botsLeader;

    private static bool IsBeginner => RankSystem?.Current is { Cost: 0 };

    private sealed record Member(LocalSync Sync, INetPlayer Player, NamePlate? Plate);

    public override StaticType StaticType => StaticType.Connector;

    public override string Description
    {
        get => $"[LocalMatch] {Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>From the beginning of a battle until the player leaves it.</summary>
    public bool IsRunning { get; private set; }

    public bool IsMaster => true;

    public bool TeamDamage => false;

    /// <summary>Bots that have joined count before they appear.</summary>
    public int PlayersCount => Math.Max(1, _members.Count) + (ExtensionsBase.Instance<IAIDispacther>(StaticType.AIDispatcher)?.CurrentBots ?? 0);

    public int MaxPlayersCount =>
        ExtensionsBase.Instance<GameModeContainer>(StaticType.GameModeContainer)?.CurrentGameParameters is { Players: > 0 } mode ? mode.Players : maxPlayers;

    private static GameRulesBase? Rules => ExtensionsBase.Instance<GameRules>(StaticType.GameRules)?.Processor;

    private static IUnitsLoader? Units => ExtensionsBase.Instance<IUnitsLoader>(StaticType.UnitsLoader);

    public override void SaveInstance()
    {
        foreach (var role in Roles) StaticContainer.Set(role, this);
    }

    public override void DeleteInstance()
    {
        foreach (var role in Roles) StaticContainer.Set(role, null);
    }

    public Color GetColor(int team) => team >= 0 && team < colors.Length ? colors[team] : Color.White;

    public INetPlayer? GetPlayerByOwnerID(int id) => _members.GetValueOrDefault(id)?.Player;

    public void Damage(int performerId, int targetId, float damage, ColliderType colliderType)
    {
        if (_members.GetValueOrDefault(targetId) is { } target) target.Sync.GetComponent<IHitPointsSystem>()?.Damage(performerId, colliderType, damage);
    }

    public void RemoveHPSystem(IHitPointsSystem hitPoints) => _members.Remove(hitPoints.ViewID);

    public void CheckOnStart() { }

    public void Join(SceneObject unit, bool isMine)
    {
        var sync = unit.GetOrAdd<LocalSync>();
        (sync.ViewID, sync.IsMine, sync.Team) = (++_lastId, isMine, isMine ? 0 : SmallestTeam());
        sync.NickName = isMine ? OwnName() : names.Except(_members.Values.Select(static member => member.Player.NickName)).ToArray().RandomElement() ?? $"Bot {_lastId}";
    }

    public SceneObject? SpawnWithTeam(bool ai, string weaponId)
    {
        // Teams are filled in turn, so that two who follow one another are opponents: they are as strong. The first is as strong as the player.
        if (_members.Count % 2 == 0) _figure = World.Random.Range(0, short.MaxValue);
        else if (_members.Count == 1) _figure = SaveKey.Unit.Get(0);
        if (Units?.Create(_figure, false, ai, weaponId) is not { } unit) return null;
        var team = unit.GetComponent<INetPlayer>()?.TeamID ?? 0;
        if (RespawnController?.GetPoint(team, FreeDistance) is { } point) (unit.Transform.Position, unit.Transform.Rotation) = (point.Position, point.Rotation);
        if (ai) unit.AddComponent<BotFighter>(fighter => fighter.skill = SkillOf(isFriend: team == OwnTeam));
        Enter(unit);
        return unit;
    }

    private BotSkill SkillOf(bool isFriend) =>
        (IsBeginner ? isFriend ? skillOfBeginnersFriends : skillForBeginners : isFriend ? skillOfFriends : null) ?? skill;

    /// <summary>There is nobody else. What the match itself must know of arrives here all the same.</summary>
    public void RaiseEvent(NetEvent code, params object[] parameters)
    {
        switch (code)
        {
            case NetEvent.Damage:
                CountDamage(parameters.Int(), parameters.Get<float>(), parameters.Get<int>(1));
                break;
            case NetEvent.PlayerDead:
                CountDeath(parameters.Int(), parameters.Get<int>(1));
                break;
            case NetEvent.Respawn when _members.GetValueOrDefault(parameters.Int())?.Plate is { } plate:
                plate.Event(Message.Respawn);
                break;
        }
    }

    public void RaiseEventAll(NetEvent code, params object[] parameters)
    {
        Event(Message.NetMessageReceive, [code, .. parameters]);
        if (code == NetEvent.Timer) Event(Message.Timer, (float)parameters.Int(), (int)(Rules?.Phase ?? default));
        if (code == NetEvent.Timer && Rules?.Phase == GamePhase.WaitingForStart) RaiseEventAll(NetEvent.PrepareToStartBattle, parameters.Int());
        if (code != NetEvent.GamePhase) return;
        Event(Message.GamePhase, parameters);
        if (parameters.Int() == (int)GamePhase.Game) RaiseEventAll(NetEvent.StartBattle);
        if (parameters.Int() == (int)GamePhase.Result) ExtensionsBase.Reaction(StaticType.Statistics, Message.Result, true, Judge(), ResultContext.CalculatedResult);
    }

    /// <summary>Ends the match and takes all who played in it out of the world.</summary>
    public void Stop()
    {
        IsRunning = false;
        Halt(false);
        Rules?.Reset();
        _botsLeader?.Destroy();
        foreach (var member in _members.Values.ToArray())
            if (!member.Sync.IsMine) member.Sync.Object.Destroy();
        _members.Clear();
        // The next scene may have a loader of its own already.
        (GetComponent<IUnitsLoader>() ?? Units)?.RemoveUnit();
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            // Both come several times for one battle.
            case Message.ToBattle when !IsRunning && !IsDestroyed:
                Begin();
                break;
            case Message.LevelLoaded when IsRunning && !_hasLevel:
                StartRoutine(Open());
                break;
            case Message.SetPage when IsRunning && _hasLevel:
                Halt(parameters.Get<Page>() is not (Page.Battle or Page.Loading or Page.Result));
                break;
            case Message.Disconnect when IsRunning:
                PayForDeeds();
                StartRoutine(End());
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Listen(StaticType.SceneManager);
        World.Quitting += KeepDeeds;
    }

    protected override void OnDestroy()
    {
        World.Quitting -= KeepDeeds;
        Halt(false);
        base.OnDestroy();
    }

    private static void PayForDeeds() => ExtensionsBase.Instance<Awards>(StaticType.Awards)?.PayForDeeds();

    /// <summary>Who closes the game in a battle has left it too. The records may have been written already.</summary>
    private void KeepDeeds()
    {
        if (!IsRunning) return;
        PayForDeeds();
        ExtensionsBase.Instance<ProfileBase>(StaticType.ProfileCommon)?.SaveImmediate();
    }

    /// <summary>Nobody else plays here: the battle waits while the player is in a menu.</summary>
    private void Halt(bool value)
    {
        if (_isHalted == value) return;
        _isHalted = value;
        World.Time.Scale = value ? 0 : 1;
    }

    private static string OwnName()
    {
        var strings = GetDatas<DataStrings>(ReferenceType.Strings);
        var name = strings?.Contains("strings.login") == true ? strings.GetItem<DataString>("strings.login")?.Value : null;
        return PlayerName.Friendly(name ?? ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.Login ?? "Player");
    }

    private int OwnTeam => _members.Values.FirstOrDefault(static member => member.Sync.IsMine)?.Player.TeamID ?? 0;

    private int SmallestTeam() =>
        Enumerable.Range(0, colors.Length).MinBy(team => (_members.Values.Count(member => member.Player.TeamID == team), -team));

    private void Begin()
    {
        IsRunning = true;
        (_hasLevel, _kills) = (false, 0);
        _dealt.Clear();
        if (ExtensionsBase.Instance(StaticType.AIDispatcher) == null)
        {
            _botsLeader = new SceneObject("Bots");
            _botsLeader.AddComponent<AIDispacther>();
        }

        StartRoutine(Gather());
    }

    /// <summary>The leader of the bots must listen before the level is there.</summary>
    private IEnumerator Gather()
    {
        yield return null;
        yield return null;
        Event(Message.JoinRoom);
        RaiseEventAll(NetEvent.PrepareToStartBattle, 1);
    }

    private IEnumerator Open()
    {
        _hasLevel = true;
        // The units loader hears of the level too, and puts the player's unit in place.
        yield return null;
        ExtensionsBase.Reaction(StaticType.UI, Message.JoinRoom);
        if (GameManager?.CurrentTransform is { } own) Enter(own.Object);
        // The level's places begin to count in its first frames.
        yield return null;
        Event(Message.CreateRoom);
    }

    private void Enter(SceneObject unit)
    {
        if (unit.GetComponent<LocalSync>() is not { } sync || unit.GetComponent<INetPlayer>() is not { } player) return;
        var plate = sync.IsMine || unit.GetComponent<IHitPointsSystem>() is not { } hitPoints ? null : new NamePlate(hitPoints);
        _members[sync.ViewID] = new Member(sync, player, plate);
        StartRoutine(Dress(unit, GetColor(player.TeamID)));
        RaiseEventAll(NetEvent.PlayerInstatiated, player);
        ExtensionsBase.Reaction(StaticType.UI, Message.Connected, player.NickName, sync.ViewID);
        // Friends always wear their name, so that nobody has to try who it is.
        var isFriend = _members.Values.Any(member => member.Sync.IsMine && member.Player.TeamID == player.TeamID);
        if (plate != null) ExtensionsBase.Reaction(StaticType.UI, Message.HighlighlerCreated, sync, plate, isFriend);
    }

    /// <summary>Friend and foe are told by their colours, on clothes too. First each takes those that chance or its player has chosen.</summary>
    private static IEnumerator Dress(SceneObject unit, Color color)
    {
        yield return null;
        yield return null;
        if (!unit.Exists()) yield break;
        var dark = Color.Lerp(color, Color.Black, 0.25f);
        foreach (var body in unit.GetComponentsInChildren<ModelRenderer>(includeInactive: true))
        {
            if (body.Wearer != null) body.Palette = new Palette([new("team", color), new("teamDark", dark)]);
            else if (body.GetComponent<Animator>() != null) body.Palette = new Palette([new("shirt", color), new("hat", color), new("vest", dark)]);
        }
    }

    private void CountDamage(int target, float damage, int performer)
    {
        if (_members.GetValueOrDefault(target) is not { } hurt) return;
        if (_members.GetValueOrDefault(performer) is { } attacker && attacker.Player.TeamID != hurt.Player.TeamID)
            hurt.Sync.GetComponent<BotFighter>()?.Feel(attacker.Sync.Transform);
        (hurt.Sync.GetComponent<IAnimatorHandler>() as ISubscriber)?.Reaction(Message.Hit, []);
        hurt.Plate?.Show((hurt.Sync.GetComponent<IHitPointsSystem>()?.HitPoints.current ?? 0) - damage);
        if (_members.GetValueOrDefault(performer)?.Sync.IsMine != true || hurt.Sync.IsMine) return;
        _dealt[target] = _dealt.GetValueOrDefault(target) + damage;
        ExtensionsBase.Reaction(StaticType.Statistics, Message.StatisticUpdate, StatisticParameter.Damage, damage, true);
        ExtensionsBase.Reaction(StaticType.Statistics, Message.StatisticUpdate, StatisticParameter.Hits, 1f, true);
    }

    private void CountDeath(int target, int performer)
    {
        var (dead, killer) = (_members.GetValueOrDefault(target), _members.GetValueOrDefault(performer));
        dead?.Sync.Deaths += 1;
        if (killer != dead) killer?.Sync.Frags += 1;
        Event(Message.NetMessageReceive, NetEvent.PlayerDead, dead?.Player, killer?.Player);
        _dealt.Remove(target, out var dealt);
        if (killer?.Sync.IsMine != true || dead == killer)
        {
            if (dealt >= LeastHelp) Praise("iHelp", (StatisticParameter.Damage, dealt));
            return;
        }

        foreach (var service in new[] { StaticType.Statistics, StaticType.BattleRankSystem })
            ExtensionsBase.Reaction(service, Message.StatisticUpdate, StatisticParameter.Frags, 1f, true);
        ExtensionsBase.Reaction(StaticType.UI, Message.Kills, ++_kills);
        Praise("iFrag", (StatisticParameter.Damage, dealt), (StatisticParameter.Frags, 1));
    }

    /// <summary>Tells the player what he has done and what all of that will bring.</summary>
    private static void Praise(string text, params (StatisticParameter Deed, float Amount)[] deeds)
    {
        var awards = ExtensionsBase.Instance<Awards>(StaticType.Awards);
        var pay = deeds.Select(deed => awards?.For(deed.Deed, deed.Amount) ?? default).ToList();
        ExtensionsBase.Reaction(StaticType.UI, Message.BattleAchieveRequest, text, pay.Sum(static part => part.Credits), pay.Sum(static part => part.Experience));
    }

    /// <summary>How it stands for the player's team.</summary>
    private BattleResult Judge()
    {
        if (Rules is not { } rules) return BattleResult.Timeout;
        var own = OwnTeam;
        var others = rules.Teams.Where(team => team.Key != own).Select(static team => team.Value.Score).DefaultIfEmpty(0).Max();
        return rules.GetTeam(own).Score.CompareTo(others) switch
        {
            > 0 => BattleResult.Victory,
            < 0 => BattleResult.Defeat,
            _ => BattleResult.Draw,
        };
    }

    /// <summary>Back to the lobby.</summary>
    private IEnumerator End()
    {
        Stop();
        yield return null;
        var scenes = ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager);
        if (scenes?.GetMapsByType(MapType.Hangar).FirstOrDefault() is { } hangar && scenes.CurrentMap != hangar)
        {
            scenes.Reaction(Message.LoadLevelRequest, [hangar.Path.ToLowerInvariant(), true]);
            while (scenes.CurrentMap != hangar) yield return null;
        }

        Pages.Open(Page.Base);
    }
}
