using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A leader's group: who follows him, what runs on it, and what it has reached in this match.</summary>
public partial class PlayerHaslow : VelmoreBase, IPlayer
{
    private const float LeaderScale = 1.1f;

    /// <summary>The player finds himself among his people.</summary>
    private const float OwnScale = 1.35f;
    private const float GiantScale = 2;

    /// <summary>Seconds between two losses of a group: a large crowd would leave it no time to run away.</summary>
    private const float Grip = 0.8f;

    /// <summary>The same for the player's group.</summary>
    private const float OwnGrip = 0.3f;

    /// <summary>And while he is a giant whom smaller crowds rob.</summary>
    private const float GiantGrip = 0.35f;

    /// <summary>Those who are after a giant hold together.</summary>
    private const float BesiegersGrip = 1.3f;

    /// <summary>A crowd that the player runs over falls apart: the smaller it is beside his, the quicker.</summary>
    private const float LeastGrip = 0.6f;

    /// <summary>And so does one that is robbed by a rival who wants to outgrow the player.</summary>
    private const float GreedyGrip = 0.45f;

    private readonly List<AI> _controllers = [];
    private readonly Clamper _zoomConstraints = new(1, 1, 200);
    private readonly Dictionary<string, double> _stats = [];
    private IUnitController? _controller;
    private Recruiter? _recruiter;
    private DataUnitHaslow? _neutral;
    private int _countRecruit = 1;
    private int _position = -1;
    private double _lostAt = double.NegativeInfinity;
    private double _aloneAt = double.NegativeInfinity;
    private bool _isTired;
    private IRank? _rank;

    public event Action? OnChange;

    /// <summary>Somebody has joined.</summary>
    public event Action? OnChangeCollection;

    /// <summary>The leader counts too.</summary>
    public int Count => _controllers.Count + 1;

    /// <summary>All but the leader.</summary>
    public IReadOnlyList<AI> Followers => _controllers;

    /// <summary>The most people that the group has had in this match.</summary>
    public int Largest { get; private set; } = 1;

    /// <summary>The place that the match ended with; before that the present one. From 1.</summary>
    public int Position => _position >= 1 ? _position : (Manager?.GetPosition(this) ?? 0) + 1;

    public IUnitController? Controller => _controller ??= GetComponent<IUnitController>();

    public ColliderInfoHaslow? ColliderInfo { get; private set; }

    public Recruiter? Recruiter => _recruiter ??= Object.GetComponentInChildren<Recruiter>(includeInactive: true);

    public Clamper? Speed => field ??= Controller?.SettingsContainer.GetSetting(SettingName.Speed);

    public int Team => Controller?.Team ?? 0;

    public Color Color { get; private set; } = Color.White;

    public string Nick { get; set; } = "";

    /// <summary>Over the leader's head.</summary>
    public Transform? Root { get; private set; }

    public bool IsMine { get; private set; }

    /// <summary>The player began with more people than usual.</summary>
    public bool BigStart { get; set; }

    public bool IsDead { get; private set; }

    /// <summary>When the leader was taken.</summary>
    public double DeadSince { get; private set; }

    public bool Shield { get; set; }

    /// <summary>From what share of the usual distance people hear the leader.</summary>
    public float Voice
    {
        get;
        set
        {
            field = value;
            SetRadius(Manager?.actionRadius ?? 0);
        }
    } = 1;

    /// <summary>How fast the group runs, as a share of the usual speed.</summary>
    public float Gait { get; set; } = 1;

    /// <summary>All may rob him, also those who are smaller.</summary>
    public bool IsGiant { get; private set; }

    /// <summary>Nobody joins the leader freely: he can only rob others.</summary>
    public bool IsFeared { get; set; }

    /// <summary>The leader is after the player whenever his crowd is the larger one.</summary>
    public bool IsHunter { get; set; }

    /// <summary>The leader is after weaker rivals, to become stronger than the player.</summary>
    public bool IsGreedy { get; set; }

    public bool Inited { get; private set; }

    /// <summary>The player's own rank; a bot's lies around it.</summary>
    public IRank? Rank => _rank ??= IsMine
        ? RankSystem?.Current
        : RankSystem?.GetRank((ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")?.Value ?? 0) * World.Random.Range(0.75f, 1.75f));

    private static GameManagerHaslow? Manager => ExtensionsBase.Instance(StaticType.GameManager) as GameManagerHaslow;

    /// <summary>Whether this crowd can win people from another one, unless that is protected: it is larger, or after a giant.</summary>
    public bool CanRob(PlayerHaslow other) => Count > other.Count || (IsHunter && other.IsGiant);

    /// <summary>Nobody can be touched out of the group just now.</summary>
    public bool HoldsTogether(PlayerHaslow thief)
    {
        var grip = IsMine ? (thief.Count < Count ? GiantGrip : OwnGrip) : thief is { IsMine: true, IsGiant: true } ? BesiegersGrip : thief.IsMine ? float.Lerp(LeastGrip, Grip, (float)Count / thief.Count) : thief.IsGreedy ? GreedyGrip : Grip;
        return World.Time.Now - _lostAt < grip;
    }

    /// <summary>Somebody joins, free or from another group.</summary>
    public void Add(AI ai, bool steal)
    {
        _isTired = false;
        // A friend who was called in brings no other one.
        if (!steal && ai.ColliderInfo is ColliderInfoHaslow { Spawned: false } joined)
            for (var i = 1; i < _countRecruit; i++) AIDispacther?.SpawnBots(joined.Transform.Position, 1);
        _controllers.Add(ai);
        Changed();
        OnChangeCollection?.Invoke();
        if (steal) CountRaid();
        else SetStat("recruit", Count);
    }

    /// <summary>Somebody was taken by another group.</summary>
    public void Remove(AI ai, PlayerHaslow thief)
    {
        if (thief.IsMine || IsMine) Stumble();
        _controllers.Remove(ai);
        _lostAt = World.Time.Now;
        Recruiter?.Remove(ai.MainTarget);
        Changed();
        if (_controllers.Count == 0) Falter();
    }

    /// <summary>The leader was taken: his people are free.</summary>
    public void SetDead(PlayerHaslow performer)
    {
        if (IsDead) return;
        IsDead = true;
        DeadSince = World.Time.Now;
        Object.Name += " (Dead)";
        foreach (var follower in _controllers) SetNeutral(follower);
        _controllers.Clear();
        Changed();
        Recruiter?.Object.SetActive(false);
        ExtensionsBase.Reaction(StaticType.UI, Message.Disconnected, Team);
        if (IsMine) Pages.Open(Page.Respawn, this, performer);
    }

    /// <summary>Somebody of the group belongs to nobody again.</summary>
    public void SetNeutral(AI controller)
    {
        _neutral ??= ExtensionsBase.GetDatas<DataUnitsHaslow>(ReferenceType.Units)?.Neutral;
        controller.Owner = null;
        controller.ClearActions();
        // Who had stayed behind could walk through walls.
        controller.Collider?.Enabled = true;
        controller.Unit.Layer = World.Layers.Index("Neutral");
        if (controller.ColliderInfo is not ColliderInfoHaslow info) return;
        info.Customizer?.SetData(_neutral, _neutral?.Reference?.material);
        if (info.Attacker is not { } touch) return;
        (touch.Recruiter, touch.Owner) = (null, null);
        touch.Object.Layer = World.Layers.Index("Neutral");
    }

    public void SetSpeed(float speed)
    {
        if (!this.Exists()) return;
        Controller?.Speed = speed;
        foreach (var follower in _controllers) follower.PController?.Speed = speed;
    }

    /// <summary>Of several power-ups that widen the sphere, the widest counts.</summary>
    public void SetRadius(float radius)
    {
        if (!this.Exists()) return;
        foreach (var running in _bonuses.Values.OfType<TimeBonusRadius>())
            if (running.Active) radius = MathF.Max(radius, running.Radius);
        Recruiter?.Collider?.Radius = radius * Voice;
    }

    /// <summary>The leader and all his people.</summary>
    public void Cheer(AnimatorController? cheering)
    {
        foreach (var person in _controllers.Select(static follower => follower.ColliderInfo).Append(ColliderInfo))
            person?.Model?.GetComponent<Animator>()?.Controller = cheering;
    }

    /// <summary>A giant is seen from afar, and nobody joins him freely.</summary>
    public void SetGiant(bool isGiant)
    {
        if (isGiant == IsGiant) return;
        IsGiant = IsFeared = isGiant;
        (ColliderInfo?.Model ?? Object).Transform.LocalScale *= isGiant ? GiantScale : 1 / GiantScale;
    }

    public void SetCountRecruit(int count) => _countRecruit = count;

    protected override void OnStart()
    {
        ColliderInfo = GetComponent<ColliderInfoHaslow>();
        var model = ColliderInfo?.Model ?? Object;
        Root = new SceneObject("UI_Point", model).Transform;
        Root.LocalPosition = new Vector3(0, 4, 0);
        Color = Manager?.GetColor(Team) ?? Color.White;
        IsMine = Controller is { IsMine: true };
        if (IsMine) TakeName();
        ExtensionsBase.Reaction(StaticType.UI, Message.Connected, this);
        Manager?.AddPlayer(Object);
        // From now on it has a place, which the board shows.
        OnChange?.Invoke();
        var adornment = World.Templates.Create("Prefabs/Units/unit_leader", model);
        _effectBonus = adornment.Find("BonusEffect");
        _rootBonusEffect = adornment.Find("VFX")?.Transform;
        adornment.Find("Own")?.SetActive(IsMine);
        StartShield(SpawnShield);
        model.Transform.LocalScale *= IsMine ? OwnScale : LeaderScale;
        Inited = true;
    }

    protected override void OnDestroy()
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.Disconnected, Team);
        Manager?.RemovePlayer(Object);
        foreach (var bonus in _bonuses.Values) bonus.Stop();
    }

    /// <summary>Who is alone would be taken with the next touch, so he gets a moment; but a bot that is chased only one, and out of breath.</summary>
    private void Falter()
    {
        if (IsMine || World.Time.Now - _aloneAt > BetweenChances) StartShield(IsMine ? LastChance : BotsChance);
        _aloneAt = World.Time.Now;
        _isTired = !IsMine;
    }

    private void TakeName()
    {
        Nick = PlayerName.Friendly(ExtensionsBase.GetData<DataString>(ReferenceType.Strings, "strings.login")?.Value ?? "");
        BigStart = ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.peoples.bonus") is { Value: > 0 };
    }

    private void Changed()
    {
        Largest = Math.Max(Largest, Count);
        _zoomConstraints.Set(Count);
        if (IsMine && Count % 10 == 0) ExtensionsBase.Reaction(StaticType.UI, Message.Zoom, _zoomConstraints.Percent);
        Manager?.CrownFirst();
        OnChange?.Invoke();
    }
}
