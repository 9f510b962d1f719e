using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The brain of a bot. It runs one action after another and steers its unit's controller, which calls it every fifth frame.
/// Games derive their own brains and say in <see cref="Search"/> what a bot looks for.
/// </summary>
public class AI : IAI, ISender
{
    /// <summary>The share of its speed with which somebody without a group strolls.</summary>
    private const float Stroll = 0.25f;

    /// <summary>A follower that is farther from its point passes through everything, until it is near again.</summary>
    private const float Left = 20;

    /// <summary>Nobody walks so far between two ticks: he was put somewhere else.</summary>
    private const float Leap = 3;

    /// <summary>From here on a follower is lost anyway and stays as it is.</summary>
    private const float Lost = 40;

    public bool findEnemy;
    protected PController? owner;
    protected bool neutral;

    private readonly Dictionary<AIStatus, AIBehaviour> _behaviours = [];
    private readonly List<AIActionBase> _actionsQueue = [];
    private readonly Clamper _pathTimer = new(0, 2, 4);
    private readonly SteadyParameters<Ray, Vector3> _aim = new();
    private readonly Vector3[] _way = new Vector3[3];
    private readonly IAIDispacther? _dispatcher;
    private IUnitController? _controller;
    private AIBehaviour? _currentBehaviour;
    private AIActionBase? _currentAction;
    private Clamper _speed = Clamper.Zero;
    private Vector3 _plannedPoint;
    private Vector3 _lastPosition;
    private int _corners;
    private int _index;
    private IPlayer? _player;

    public AI(SceneObject unit)
    {
        Unit = unit;
        OnStart();
        _dispatcher = ExtensionsBase.Instance<IAIDispacther>(StaticType.AIDispatcher);
    }

    public SceneObject Unit { get; }

    public Transform Transform => Unit.Transform;

    public ColliderInfo? ColliderInfo { get; set; }

    /// <summary>What others touch of the unit.</summary>
    public Collider? Collider { get; set; }

    public PController? PController => _controller as PController;

    /// <summary>The group that the unit leads or stands in.</summary>
    public IPlayer? Player => _player ??= Unit.GetComponentInParent<IPlayer>();

    /// <summary>Which behaviour runs. The one that the first tick finds stays.</summary>
    public AIStatus Status { get; set; }

    public bool Main { get; set; }

    public bool Enabled { get; set; } = true;

    /// <summary>Belongs to no group.</summary>
    public bool Neutral
    {
        get => neutral;
        set => neutral = value;
    }

    public int Team => 0;

    /// <summary>For who turns in wide curves: from here on, measured flat, he counts as there.</summary>
    public float Berth { get; set; }

    /// <summary>How near a follower comes to its point.</summary>
    public float AttackDistance { get; set; } = 10;

    public float SearchDistance { get; set; } = 20;

    /// <summary>The size of its group from which on a leader hunts others.</summary>
    public int AgressionCount { get; set; }

    /// <summary>The place in the group that a follower keeps.</summary>
    public Transform? MainTarget { get; set; }

    /// <summary>Spawn points near the bot.</summary>
    public List<Transform>? Spawns { get; set; }

    public string Description
    {
        get => "[AI] ";
        set { }
    }

    public List<ISubscriber> Subscribers => field ??= [];

    /// <summary>The leader whose group the bot serves; without one it stands still and is free.</summary>
    public PController? Owner
    {
        get => owner;
        set
        {
            _dispatcher?.SetOwner(owner?.Team ?? -1, value?.Team ?? -1, this);
            owner = value;
            neutral = value == null;
            if (value == null) _controller?.SetDirection(Vector3.Zero);
            else Transform.Position = Transform.Position with { Y = 0 };
            SetPace();
        }
    }

    private static INavigation? Navigation => ExtensionsBase.Instance<INavigation>(StaticType.Navigation);

    public virtual void OnCreate() { }

    /// <summary>Finds the parts of the unit, at first and again when its controller starts.</summary>
    public virtual void OnStart()
    {
        ColliderInfo = Unit.GetComponent<ColliderInfo>();
        Collider = Unit.GetComponent<Collider>();
        _controller = Unit.GetComponent<IUnitController>();
        if ((ColliderInfo?.SettingsContainer ?? _controller?.SettingsContainer) is { } settings) _speed = settings.GetSetting(SettingName.Speed);
        SetPace();

        // Below its least value, so that the first movement plans its way at once.
        _pathTimer.current = _pathTimer.min;
        Event(Message.Button, ButtonKey.Tab, ButtonMode.Down);
        Event(Message.Button, ButtonKey.Walk, ButtonMode.Down);
    }

    public virtual void OnTick()
    {
        if (!Enabled || _behaviours.Count == 0) return;
        if (_currentBehaviour == null) SetCurrentBehavior(GetBehaviour(Status));
        else if (_currentAction is { Ended: false }) _currentAction.Process();
        else if (_actionsQueue.Count > 0) (_currentAction = _actionsQueue[0]).Process();
        else if (_currentBehaviour.PriorityAction is { } next) _actionsQueue.Add(next);
    }

    public virtual void OnDestroy() { }

    public AIBehaviour? GetBehaviour(AIStatus status) => _behaviours.GetValueOrDefault(status);

    public void SetCurrentBehavior(AIBehaviour? behaviour)
    {
        _currentBehaviour = behaviour;
        if (behaviour?.PriorityAction is { } first) _actionsQueue.Add(first);
    }

    public void AddAction(AIStatus status, AIActionBase? action)
    {
        if (action == null)
        {
            Log.Error($"Action is null for [{status}] action {action} to {Unit.Name}", Unit);
            return;
        }

        if (!_behaviours.TryGetValue(status, out var behaviour)) _behaviours[status] = behaviour = new AIBehaviour(status);
        behaviour.AddAction(action);
    }

    /// <summary>An action is over. After each follow the bot looks for the next to follow.</summary>
    public virtual void EndAction(AIActionBase action)
    {
        _actionsQueue.Remove(action);
        GetBehaviour(Status)?.RemoveAction(action);
        if (action.ActionType != AIAction.Follow) return;
        var enemy = !neutral && findEnemy && Player is { } group && group.Count >= AgressionCount;
        AddAction(AIStatus.Calmness, ActionsFactory.CreateSearch(enemy, 0.01f, this));
    }

    /// <summary>Finds the next thing to do; false to be asked again.</summary>
    public virtual bool Search(bool enemy) => false;

    public void ClearActions()
    {
        _actionsQueue.Clear();
        _currentBehaviour?.ClearActions();
        _currentAction = null;
    }

    /// <summary>Walks round what is in the way; true when the unit is there.</summary>
    public bool MoveToPoint(Vector3 point, float stopDistance)
    {
        _pathTimer.current -= Unit.World.Time.Delta;
        var isUsedUp = _corners == _way.Length && _index >= _corners;
        var position = Transform.Position;
        // Who came back stands elsewhere, and the old way leads through walls.
        var isElsewhere = Vector3.Distance(position, _lastPosition) > Leap;
        _lastPosition = position;
        if (_pathTimer.current < 0 || point != _plannedPoint || isUsedUp || isElsewhere) Plan(point);
        bool IsThere(Vector3 place) => Vector3.Distance(place, position) <= stopDistance || Level(place - position).Length() < Berth;
        while (_index < _corners && IsThere(_way[_index])) _index++;
        var next = _index < _corners ? _way[_index] : point;
        AimintToPoint(next);
        if (IsThere(next))
        {
            _controller?.SetDirection(Vector3.Zero);
            return true;
        }

        _controller?.SetDirection(Vector3.Normalize(next - position));
        return false;
    }

    /// <summary>
    /// Goes after a point that moves. A leader finds his way and tells when he is there; a follower goes straight and never
    /// stops following.
    /// </summary>
    public virtual bool Follow(Vector3 point)
    {
        var position = Transform.Position;
        var offset = Level(point - position);
        var distance = offset.LengthSquared();
        var steering = offset;
        if (Main)
        {
            if (Navigation?.GetWayNonAlloc(position, point, this, _way) >= 2) steering = Level(_way[1] - position);
        }
        else
        {
            if (distance <= AttackDistance * AttackDistance) steering = Vector3.Zero;
            if (!neutral && distance <= Lost * Lost) SetTouchable(distance <= Left * Left);
        }

        _controller?.SetDirection(steering == Vector3.Zero ? steering : Vector3.Normalize(steering));
        return Main && distance < 1.2f * AttackDistance * AttackDistance;
    }

    public virtual void AimintToPoint(Vector3 point) =>
        Event(Message.Aiming, _aim.With(new Ray(Transform.Position, point - Transform.Position), point));

    /// <summary>The place where one can stand at a point.</summary>
    public Vector3 Ground(Vector3 point) => Navigation?.GetPoint(point) ?? point;

    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    private static Vector3 Level(Vector3 vector) => vector with { Y = 0 };

    /// <summary>A row without a least speed leaves the unit's own.</summary>
    private void SetPace()
    {
        if (_speed.min > 0) _speed.current = neutral ? _speed.min * Stroll : _speed.min;
    }

    private void Plan(Vector3 point)
    {
        _corners = Math.Max(0, Navigation?.GetWayNonAlloc(Transform.Position + new Vector3(0, 0.1f, 0), point, this, _way) ?? 0);
        _index = 0;
        _plannedPoint = point;
        _pathTimer.current = _pathTimer.max;
    }

    private void SetTouchable(bool value)
    {
        if (Collider.Exists() && Collider.Enabled != value) Collider.Enabled = value;
    }
}
