using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Runs the matches: makes leaders and people of plain units, counts the time down, ranks the groups. Between two matches it
/// shows the player's own people in the town.
/// </summary>
public partial class GameManagerHaslow : GameManager
{
    /// <summary>Frames until the panels of a match listen.</summary>
    private const int FramesToPanels = 3;

    private const float TouchRadius = 2;

    /// <summary>Seconds between the end and the table: those who came this far up cheer.</summary>
    private const float Joy = 2;
    private const float Pause = 0.8f;
    private const int Cheerful = 3;
    private const int Fireworks = 4;

    /// <summary>Seconds until the same rival is named again.</summary>
    private const float BetweenThefts = 6;

    public float actionRadius = 8;

    /// <summary>The colours of the teams' clothes; the first also dresses people who belong to nobody.</summary>
    public List<Palette> materials = [];

    /// <summary>Seconds of a match.</summary>
    public int timer = 120;

    /// <summary>Leaders stop when nobody steers them.</summary>
    public bool canStop;

    /// <summary>How a team's recruits are greeted.</summary>
    [EffectSelector]
    public int[] effects = [];

    /// <summary>Around a leader who can't be touched, as at the start.</summary>
    [EffectSelector]
    public int shieldEffect = -1;

    /// <summary>Moves the people of a group that has done well.</summary>
    public AnimatorController? cheering;

    /// <summary>Moves them again afterwards.</summary>
    public AnimatorController? standing;

    /// <summary>Around somebody whom the player has won from a rival.</summary>
    [EffectSelector]
    public int stealEffect = -1;

    /// <summary>Over the stage when something was bought.</summary>
    [EffectSelector]
    public int applauseEffect = -1;

    [ContentKey("sound")]
    public int[] timeSounds = [];

    public List<Color> colors = [];

    private readonly List<PlayerHaslow> _players = [];
    private DataEffectsHaslow? _dataEffects;
    private Routine? _timerCoroutine;
    private Routine? _giftsCoroutine;
    private Routine? _bonusesCoroutine;
    private Routine? _finish;
    private PlayerHaslow? _crowned;
    private PlayerHaslow? _thief;
    private double _toldAt;

    /// <summary>From the first step to a match until the next base page.</summary>
    private bool _isInMatch;

    /// <summary>People may be taken.</summary>
    public bool IsRunning { get; private set; }

    public MatchCounters Counters { get; } = new();

    private static AIDispatcherSingle? Dispatcher => ExtensionsBase.Instance(StaticType.AIDispatcher) as AIDispatcherSingle;

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ProfileLoaded:
                Bind();
                break;
            case Message.ToBattle when !_isInMatch && _currentGameObjects.Count > 0:
                _dataSession?.Increment(1);
                ToBattle();
                break;
            case Message.ToHangar:
                if (!parameters.Get<bool>()) ShowADS();
                DestroyCurrent();
                break;
            case Message.GamePhase when parameters.Get<GamePhase>() == GamePhase.Result:
                EndGame();
                break;
            case Message.SetPage:
                SetPage(parameters.Get<Page>());
                break;
            case Message.ItemClick:
                Preview(parameters);
                break;
        }
    }

    /// <summary>Starts a match with the people that stand in the town.</summary>
    public void ToBattle()
    {
        if (_isInMatch || _currentGameObjects.Count == 0) return;
        _isInMatch = true;
        StartRoutine(Prepare());
    }

    /// <summary>Makes a unit one of a match: a leader, or with team -1 somebody who belongs to nobody.</summary>
    public override IUnitController PrepareToBattle(SceneObject unit, string dataUnitId, bool isMe, int team)
    {
        var info = unit.GetComponent<ColliderInfoHaslow>()!;
        unit.AddComponent<SingleNetPlayer>(player => player.TeamID = team);
        var controller = unit.AddComponent<TopDownPController>(made => (made.IsMine, made.rigidbody) = (isMe, unit.GetComponent<Body>()));
        var isLeader = team != -1;
        info.PController = controller;
        if (isLeader)
        {
            controller.CanStop = canStop;
            unit.GetOrAdd<EffectSettings>();
            SetActionSphere(unit, dataUnitId, team, actionRadius);
            info.Player = unit.GetOrAdd<PlayerHaslow>();
            info.Player.Recruiter?.Init();
        }

        info.Attacker = SetAttackSphere(unit, team, TouchRadius);
        unit.Layer = World.Layers.Index(isLeader ? "Player" : "Neutral");
        info.Attacker.Object.Layer = World.Layers.Index(isLeader ? $"Player_{team}" : "Neutral");
        info.Init();
        return controller;
    }

    public Attacker SetAttackSphere(SceneObject unit, int team, float radius)
    {
        var sphere = new SceneObject("AttackSphere", unit);
        sphere.AddComponent<SphereCollider>(made => (made.Radius, made.Center, made.IsTrigger) = (radius, new Vector3(0, radius * 0.5f, 0), true));
        return sphere.AddComponent<Attacker>();
    }

    /// <summary>Gives a leader the sphere that gathers people.</summary>
    public override void SetActionSphere(SceneObject unit, string dataUnitId, int team, float radius)
    {
        var sphere = new SceneObject("ActionSphere", unit) { Layer = World.Layers.Index("ActionSphere") };
        sphere.AddComponent<SphereCollider>(made => (made.Radius, made.IsTrigger) = (radius, true));
        var recruiter = sphere.AddComponent<Recruiter>();
        recruiter.SetData(DataUnits?.Dictionary.GetValueOrDefault(dataUnitId) as DataUnitHaslow);
        recruiter.Init();
    }

    public override void AddPlayer(SceneObject player)
    {
        if (player.GetComponent<PlayerHaslow>() is { } group) _players.Add(group);
    }

    public override void RemovePlayer(SceneObject player)
    {
        _players.RemoveAll(group => group.Object == player);
        if (_crowned?.Object == player) _crowned = null;
    }

    /// <summary>How many groups are ahead; -1 for one that takes no part.</summary>
    public override int GetPosition(IPlayer player)
    {
        var index = _players.IndexOf((PlayerHaslow)player);
        if (index < 0) return -1;
        var ahead = 0;
        for (var i = 0; i < _players.Count; i++)
            if (Compare(_players[i], _players[index]) is var order && (order < 0 || (order == 0 && i < index))) ahead++;
        return ahead;
    }

    /// <summary>The groups by rank. At the end of the match each gets its place for good.</summary>
    public List<PlayerHaslow> GetPlayers(bool isFinal = false)
    {
        List<PlayerHaslow> ranked = [.. _players.Order(Comparer<PlayerHaslow>.Create(Compare))];
        for (var i = 0; isFinal && i < ranked.Count; i++) ranked[i].SetPosition(i + 1);
        if (isFinal) ranked.ForEach(static group => group.Final(timeout: true));
        return ranked;
    }

    /// <summary>The largest group's leader wears the crown, and nobody else.</summary>
    public void CrownFirst()
    {
        var first = _players.Find(group => GetPosition(group) == 0 && group is { IsDead: false, Count: > 1 });
        if (first == _crowned) return;
        _crowned?.ColliderInfo?.Customizer?.EnableCrown(false);
        _crowned = first;
        _crowned?.ColliderInfo?.Customizer?.EnableCrown(true);
    }

    /// <summary>The player hears who is taking his people.</summary>
    public void TellThief(PlayerHaslow thief)
    {
        if (UI?.CurrentPage is not (Page.Battle or Page.BattleInfo) || (thief == _thief && World.Time.Now - _toldAt < BetweenThefts)) return;
        (_thief, _toldAt) = (thief, World.Time.Now);
        Pages.Open(Page.BattleInfo, "people_lost", thief.Nick, thief.Color);
    }

    public override Color GetColor(int team) => Of(colors, team);

    public override Palette? GetMaterial(int team) => materials.Count > 0 ? Of(materials, team) : null;

    public override int GetEffect(int team) =>
        team == 0 ? _dataEffects?.GetCurrent(ObjectGroup.Recruit)?.Reference?.EffectId ?? -1 : effects.Length > 0 ? Of(effects, team) : -1;

    /// <summary>A short buzz, if the player wants it.</summary>
    public void Vibrate(long milliseconds)
    {
        if (GetData<DataBool>(ReferenceType.Bools, "bools.settings.vibration") is { Value: true }) VibrationSystem?.Vibrate(milliseconds);
    }

    public void StartCoroutines()
    {
        _timerCoroutine = StartRoutine(MatchTimer(timer));
        _giftsCoroutine = StartRoutine(SpawnGifts());
        _bonusesCoroutine = StartRoutine(SpawnBonuses());
    }

    public void StopCoroutines()
    {
        StopRoutine(_timerCoroutine);
        StopRoutine(_giftsCoroutine);
        StopRoutine(_bonusesCoroutine);
    }

    /// <summary>Nobody moves or takes anybody any more; the groups stay as they are until their rewards are paid.</summary>
    public void EndGame()
    {
        StopCoroutines();
        if (!_isInMatch) return;
        IsRunning = false;
        if (_currentGameObjects is [var leader, ..] && leader.Exists() && leader.GetComponent<TopDownPController>() is { } controller)
        {
            controller.SetControlled(false);
            controller.Enabled = false;
        }

        SpendBonusPeople();
        _current = null;
    }

    private static T Of<T>(IList<T> list, int team) => list[team >= 0 && team < list.Count ? team : 0];

    /// <summary>The living by size; behind them the dead, the last one first.</summary>
    private static int Compare(PlayerHaslow a, PlayerHaslow b) =>
        a.IsDead != b.IsDead ? a.IsDead.CompareTo(b.IsDead) : a.IsDead ? b.DeadSince.CompareTo(a.DeadSince) : b.Count.CompareTo(a.Count);

    private IEnumerator Prepare()
    {
        Pages.Open(Page.Battle);
        for (var i = 0; i < FramesToPanels; i++) yield return null;
        Counters.Reset();
        Aim(atLeader: true);
        var played = _current ?? DataUnits?.Current;
        var leader = _currentGameObjects[0];
        PrepareToBattle(leader, played?.ReferenceId ?? "", isMe: true, team: 0);
        yield return null;

        var recruiter = leader.GetComponentInChildren<Recruiter>();
        foreach (var person in _currentGameObjects.Skip(1).Select(static unit => unit.GetComponent<ColliderInfoHaslow>()!))
        {
            Dispatcher?.SetBot(person, -1, played);
            recruiter?.SetMine(person, attack: false);
        }

        StopCoroutines();
        IsRunning = true;
        StartCoroutines();
        ExtensionsBase.Reaction(StaticType.UI, Message.GamePhase, GamePhase.Game);
    }

    private IEnumerator MatchTimer(int seconds)
    {
        while (seconds > 0)
        {
            yield return new WaitSeconds(1);
            Announce(--seconds);
            ExtensionsBase.Reaction(StaticType.UI, Message.Timer, seconds);
        }

        ExtensionsBase.Reaction(StaticType.UI, Message.GamePhase, GamePhase.Result);
        _finish = StartRoutine(Finish(GetPlayers(isFinal: true)));
    }

    /// <summary>First the joy, then the table.</summary>
    private IEnumerator Finish(List<PlayerHaslow> players)
    {
        if (players.Find(static group => group.IsMine) is { } own)
        {
            OwedReward.Set(own);
            players[0].Cheer(cheering);
            if (own.Position <= Cheerful) own.Cheer(cheering);
            for (var i = 0; i < Fireworks && own.Position == 1 && own.Exists(); i++)
            {
                var place = own.Transform.Position + new Vector3(World.Random.Range(-5f, 5f), 3, World.Random.Range(-5f, 5f));
                Effects?.Play(_dataEffects?.GetCurrent(ObjectGroup.Kill)?.Reference?.EffectId ?? -1, place, Quaternion.Identity);
                yield return new WaitSeconds(Joy / Fireworks);
            }

            if (own.Position != 1) yield return new WaitSeconds(own.Position <= Cheerful ? Joy : Pause);
        }

        Pages.Open(Page.Result, players);
    }

    private void Announce(int seconds)
    {
        if (timeSounds.Length == 0 || seconds is not (60 or 30 or 10 or 3 or 2 or 1)) return;
        var isLast = seconds <= 3;
        Sounds?.Play(timeSounds[Math.Min(isLast ? seconds - 1 : 3, timeSounds.Length - 1)]);
        // The question whether to leave stays open.
        if (UI?.CurrentPage == Page.ExitMenu) return;
        var color = isLast ? new Color(1, 0.25f, 0.2f) : seconds > 30 ? Color.White : new Color(1, 0.85f, 0.2f);
        ExtensionsBase.Reaction(StaticType.UI, Message.SetPage, Page.TimeInformer, $"{seconds}\n{(seconds switch { 1 => "label_sec_1", 2 or 3 => "label_sec_2", _ => "label_sec" }).Translate()}", color);
    }

    private void SetPage(Page page)
    {
        switch (page)
        {
            case Page.Base:
                OpenBase();
                break;
            case Page.Result or Page.Respawn:
                EndGame();
                break;
            case Page.Equipment or Page.CloakRoom or Page.Inventory or Page.Shop:
                ShowForShop(true);
                break;
        }
    }
}
