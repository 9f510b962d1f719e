using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A leader's group: who follows him, what runs on it, and what it has reached in this match.</summary>
public partial class PlayerHaslow : VelmoreBase, IPlayer
{
    private const float LeaderScale = 1.1f;

    private readonly List<AI> _controllers = [];
    private readonly Clamper _zoomConstraints = new(1, 1, 200);
    private readonly Dictionary<string, double> _stats = [];
    private IUnitController? _controller;
    private Recruiter? _recruiter;
    private DataUnitHaslow? _neutral;
    private int _countRecruit = 1;
    private int _position = -1;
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

    public bool Inited { get; private set; }

    /// <summary>The player's own rank; a bot's lies around it.</summary>
    public IRank? Rank => _rank ??= IsMine
        ? RankSystem?.Current
        : RankSystem?.GetRank((GetData<DataResource>(ReferenceType.Resources, "resources.experience")?.Value ?? 0) * World.Random.Range(0.75f, 1.75f));

    private static GameManagerHaslow? Manager => ExtensionsBase.Instance(StaticType.GameManager) as GameManagerHaslow;

    /// <summary>Somebody joins, free or from another group.</summary>
    public void Add(AI ai, bool steal)
    {
        // A friend who was called in brings no other one.
        if (!steal && ai.ColliderInfo is ColliderInfoHaslow { Spawned: false } joined)
            for (var i = 1; i < _countRecruit; i++) AIDispacther?.SpawnBots(joined.Transform.Position, 1);
        _controllers.Add(ai);
        Changed();
        OnChangeCollection?.Invoke();
        if (steal) IncrementStat("steal", 1);
        else SetStat("recruit", Count);
    }

    /// <summary>Somebody was taken by another group.</summary>
    public void Remove(AI ai)
    {
        _controllers.Remove(ai);
        Recruiter?.Remove(ai.MainTarget);
        Changed();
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
        _neutral ??= GetDatas<DataUnitsHaslow>(ReferenceType.Units)?.Neutral;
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
        Recruiter?.Collider?.Radius = radius;
    }

    /// <summary>The leader and all his people.</summary>
    public void Cheer(AnimatorController? cheering)
    {
        foreach (var person in _controllers.Select(static follower => follower.ColliderInfo).Append(ColliderInfo))
            person?.Model?.GetComponent<Animator>()?.Controller = cheering;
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
        StartBonus("shield", SpawnShield, ResourcesLoader?.Load<Sprite>("UI/Icons/Bonuses/bonuses.shield.icon"), Manager?.shieldEffect ?? -1);
        model.Transform.LocalScale *= LeaderScale;
        Inited = true;
    }

    protected override void OnDestroy()
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.Disconnected, Team);
        Manager?.RemovePlayer(Object);
        foreach (var bonus in _bonuses.Values) bonus.Stop();
    }

    private void TakeName()
    {
        Nick = PlayerName.Friendly(GetData<DataString>(ReferenceType.Strings, "strings.login")?.Value ?? "");
        BigStart = GetData<DataLong>(ReferenceType.Longs, "longs.peoples.bonus") is { Value: > 0 };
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
