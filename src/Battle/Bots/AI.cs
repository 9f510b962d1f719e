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

    /// <summary>From here on a follower is lost anyway and stays as it is.</summary>
    private const float Lost = 40;

    public bool findEnemy;
    protected PController? owner;
    protected bool neutral;

    private readonly Dictionary<AIStatus, AIBehaviour> behaviours = [];
    private readonly List<AIActionBase> actionsQueue = [];
    private readonly Clamper pathTimer = new(0, 2, 4);
    private readonly Vector3[] way = new Vector3[3];
    private readonly IAIDispacther? dispatcher;
    private IUnitController? controller;
    private AIBehaviour? currentBehaviour;
    private AIActionBase? currentAction;
    private Clamper speed = Clamper.Zero;
    private Vector3 plannedPoint;
    private int corners;
    private int index;
    private IPlayer? player;

    public AI(SceneObject unit)
    {
        Unit = unit;
        OnStart();
        dispatcher = ExtensionsBase.Instance<IAIDispacther>(StaticType.AIDispatcher);
    }

    public SceneObject Unit { get; }

    public Transform Transform => Unit.Transform;

    public ColliderInfo? ColliderInfo { get; set; }

    /// <summary>What others touch of the unit.</summary>
    public Collider? Collider { get; set; }

    public PController? PController => controller as PController;

    /// <summary>The group that the unit leads or stands in.</summary>
    public IPlayer? Player => player ??= Unit.GetComponentInParent<IPlayer>();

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
            dispatcher?.SetOwner(owner?.Team ?? -1, value?.Team ?? -1, this);
            owner = value;
            neutral = value == null;
            if (value == null) controller?.SetDirection(Vector3.Zero);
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
        controller = Unit.GetComponent<IUnitController>();
        if ((ColliderInfo?.SettingsContainer ?? controller?.SettingsContainer) is { } settings) speed = settings.GetSetting(SettingName.Speed);
        SetPace();

        // Below its least value, so that the first movement plans its way at once.
        pathTimer.current = pathTimer.min;
        Event(Message.Button, ButtonKey.Tab, ButtonMode.Down);
        Event(Message.Button, ButtonKey.Walk, ButtonMode.Down);
    }

    public virtual void OnTick()
    {
        if (!Enabled || behaviours.Count == 0) return;
        if (currentBehaviour == null) SetCurrentBehavior(GetBehaviour(Status));
        else if (currentAction is { Ended: false }) currentAction.Process();
        else if (actionsQueue.Count > 0) (currentAction = actionsQueue[0]).Process();
        else if (currentBehaviour.PriorityAction is { } next) actionsQueue.Add(next);
    }

    public virtual void OnDestroy() { }

    public AIBehaviour? GetBehaviour(AIStatus status) => behaviours.GetValueOrDefault(status);

    public void SetCurrentBehavior(AIBehaviour? behaviour)
    {
        currentBehaviour = behaviour;
        if (behaviour?.PriorityAction is { } first) actionsQueue.Add(first);
    }

    public void AddAction(AIStatus status, AIActionBase? action)
    {
        if (action == null)
        {
            Log.Error($"Action is null for [{status}] action {action} to {Unit.Name}", Unit);
            return;
        }

        if (!behaviours.TryGetValue(status, out var behaviour)) behaviours[status] = behaviour = new AIBehaviour(status);
        behaviour.AddAction(action);
    }

    /// <summary>An action is over. After each follow the bot looks for the next to follow.</summary>
    public virtual void EndAction(AIActionBase action)
    {
        actionsQueue.Remove(action);
        GetBehaviour(Status)?.RemoveAction(action);
        if (action.ActionType != AIAction.Follow) return;
        var enemy = !neutral && findEnemy && Player is { } group && group.Count >= AgressionCount;
        AddAction(AIStatus.Calmness, ActionsFactory.CreateSearch(enemy, 0.01f, this));
    }

    /// <summary>Finds the next thing to do; false to be asked again.</summary>
    public virtual bool Search(bool enemy) => false;

    public void ClearActions()
    {
        actionsQueue.Clear();
        currentBehaviour?.ClearActions();
        currentAction = null;
    }

    /// <summary>Walks round what is in the way; true when the unit is there.</summary>
    public bool MoveToPoint(Vector3 point, float stopDistance)
    {
        pathTimer.current -= Unit.World.Time.Delta;
        var isUsedUp = corners == way.Length && index >= corners;
        if (pathTimer.current < 0 || point != plannedPoint || isUsedUp) Plan(point);
        var position = Transform.Position;
        bool IsThere(Vector3 place) => Vector3.Distance(place, position) <= stopDistance || Level(place - position).Length() < Berth;
        while (index < corners && IsThere(way[index])) index++;
        var next = index < corners ? way[index] : point;
        AimintToPoint(next);
        if (IsThere(next))
        {
            controller?.SetDirection(Vector3.Zero);
            return true;
        }

        controller?.SetDirection(Vector3.Normalize(next - position));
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
            if (Navigation?.GetWayNonAlloc(position, point, this, way) >= 2) steering = Level(way[1] - position);
        }
        else
        {
            if (distance <= AttackDistance * AttackDistance) steering = Vector3.Zero;
            if (!neutral && distance <= Lost * Lost) SetTouchable(distance <= Left * Left);
        }

        controller?.SetDirection(steering == Vector3.Zero ? steering : Vector3.Normalize(steering));
        return Main && distance < 1.2f * AttackDistance * AttackDistance;
    }

    public virtual void AimintToPoint(Vector3 point) =>
        Event(Message.Aiming, new Ray(Transform.Position, point - Transform.Position), point);

    /// <summary>The place where one can stand at a point.</summary>
    public Vector3 Ground(Vector3 point) => Navigation?.GetPoint(point) ?? point;

    public void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Remove(subscriber);

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    private static Vector3 Level(Vector3 vector) => vector with { Y = 0 };

    /// <summary>A row without a least speed leaves the unit's own.</summary>
    private void SetPace()
    {
        if (speed.min > 0) speed.current = neutral ? speed.min * Stroll : speed.min;
    }

    private void Plan(Vector3 point)
    {
        corners = Math.Max(0, Navigation?.GetWayNonAlloc(Transform.Position + new Vector3(0, 0.1f, 0), point, this, way) ?? 0);
        index = 0;
        plannedPoint = point;
        pathTimer.current = pathTimer.max;
    }

    private void SetTouchable(bool value)
    {
        if (Collider.Exists() && Collider.Enabled != value) Collider.Enabled = value;
    }
}
