/*
 * Keeps a unit's life cycle, from a hit through death to its return. Process hands a hit to the
 * Processor, which works out the amount and calls back Damage; that tells the other devices and
 * then runs DamageReceive, which subtracts and calls Die at the minimum. For a local unit, Die
 * also starts Return, which waits and calls Respawn; RespawnReceive then places the unit, and the
 * processor refills the points and ends with RespawnComplete. The Receive methods are also the
 * entry for messages from other devices. Init must have gathered colliders and settings before
 * hits count, and OnStart sees to it if no loader did.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Gives a unit hit points: takes the hits on all its colliders, lets it die and brings it back at a spawn point of its
/// team. Its subscribers hear `Destroy` and `Respawn`.
/// </summary>
public class HitPointsSystem : SenderComponent, IHitPointsSystem, ITeam
{
    /// <summary>Nobody stands this near to the point of a return.</summary>
    private const float FreeDistance = 2;

    /// <summary>
    /// These services hear every unit, while OwnListeners are subscribed only to the unit of this
    /// device's player.
    /// </summary>
    private static readonly StaticType[] Listeners = [StaticType.Statistics, StaticType.Master, StaticType.BattleRankSystem];
    private static readonly StaticType[] OwnListeners = [StaticType.MainCamera, StaticType.CameraSwitcher];

    public SettingsContainer? container;
    public Collider[] colliders = [];
    public ColliderDependence[] colliderDependences = [];

    /// <summary>The layer of the dead, whom nothing hits; empty to stay.</summary>
    public string layerOnDestroy = "ParallelWorld";

    private IAimingTarget[] _aimingTargets = [];
    private INetPlayer? _player;
    private IHPSystemProcessor? _processor;
    private Dictionary<Collider, ColliderDependence>? _dependencies;

    public string Name => Object.Name;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }
    public ITeam TeamController => this;

    /// <summary>The unit's own value, so that whatever changes its settings changes this.</summary>
    public Clamper HitPoints => container?.GetSetting(SettingName.HP) ?? Clamper.Zero;

    /// <summary>
    /// The key in the hit points container and in net events; -1 while there is no player or it has
    /// no Sync.
    /// </summary>
    public int ViewID => Player?.Sync?.ViewID ?? -1;

    /// <summary>
    /// Follows the player, with 0 where there is none. Assigning a team here has no effect.
    /// </summary>
    public int Team
    {
        get => Player?.TeamID ?? 0;
        set { }
    }

    /// <summary>
    /// Kept once found; while it is null, each call searches again.
    /// </summary>
    public INetPlayer? Player => _player ??= GetComponent<INetPlayer>();

    /// <summary>
    /// Made on first use. Init has to come before any other call, because the processor reaches the
    /// unit's points, colliders and events through this system.
    /// </summary>
    public IHPSystemProcessor Processor
    {
        get
        {
            if (_processor != null) return _processor;
            _processor = new SimpleHPSystemProcessor();
            _processor.Init(this);
            return _processor;
        }
    }

    /// <summary>
    /// Built from colliderDependences on first use and then kept, so a later change to that array
    /// shows only after Init has cleared this. Entries without a collider are skipped, and of two
    /// for one collider the last counts. A collider that is missing here takes damage without a
    /// multiplier.
    /// </summary>
    public Dictionary<Collider, ColliderDependence> Dependencies
    {
        get
        {
            if (_dependencies != null) return _dependencies;
            _dependencies = [];
            foreach (var dependence in colliderDependences)
                if (dependence.collider is { } collider) _dependencies[collider] = dependence;
            return _dependencies;
        }
    }

    /// <summary>For which somebody is out.</summary>
    public const float RespawnSeconds = 7;

    private bool IsMine => Player is { IsMine: true };

    /// <summary>A unit that no match knows is nobody else's business.</summary>
    private bool IsLocal => Player?.Sync == null || Player.IsLocal;

    /// <summary>Takes the unit as it is built now. Loaders call it right after they have added the component.</summary>
    public void Init()
    {
        colliders = [.. Object.GetComponentsInChildren<Collider>()];
        colliderDependences = Array.ConvertAll(colliders, static collider =>
            new ColliderDependence(collider.Object.Name, collider, ColliderDependence.MultiplierOf(collider.Object.Name)));
        _dependencies = null;
        container = GetComponent<SettingsContainer>();
    }

    /// <summary>Takes a hit. Nobody is hurt while the seconds to the start are counted.</summary>
    public void Process(int performerId, Collider? collider, Settings parameters, Vector3 point, int team)
    {
        // Without rules or their processor the phase is null, which equals no phase, so the hit
        // goes through.
        if (ExtensionsBase.Instance<GameRules>(StaticType.GameRules)?.Processor?.Phase == GamePhase.WaitingForStart) return;
        Log.Info($"[{Name}] Process: {parameters}", this);
        Processor.Process(performerId, collider, parameters, team);
    }

    public bool Damage(int performerId, ColliderType colliderType, float damage)
    {
        // Told before it is applied, so that the others get the damage ahead of the PlayerDead
        // event that Die may raise. It is sent even if the unit is already down; DamageReceive
        // refuses such a hit on either side.
        ExtensionsBase.Instance<IHitPointsContainer>(StaticType.HitPointsContainer)?.Damage(ViewID, damage, performerId, colliderType);
        return DamageReceive(performerId, colliderType, damage);
    }

    /// <summary>The same without telling the others who take part: for what they have told.</summary>
    public bool DamageReceive(int performerId, ColliderType colliderType, float damage)
    {
        Log.Info($"{Name} Damage: {damage}; Performer: {performerId}; Collider: {colliderType}", this);
        var hitPoints = HitPoints;
        // Keeps a fallen unit from dying again, which would start a second Return for the same
        // death.
        if (hitPoints.Minimum)
        {
            Log.Info($"{Name} Damage: {damage}; Performer: {performerId}; Collider: {colliderType}! Hit Points MINIMUM! Respawn, please!", this);
            return false;
        }

        // Clamper is a class, so this changes the unit's own setting. With 30 points left and a
        // minimum of 0, a hit of 20 leaves 10 and returns false; a further 10 reaches the minimum,
        // runs Die and returns true.
        hitPoints.current -= damage;
        if (IsMine) Show(hitPoints);
        if (!hitPoints.Minimum) return false;
        Die(performerId, colliderType);
        return true;
    }

    public void Die(int performerId, ColliderType colliderType)
    {
        Log.Info($"{Name} Die: Performer: {performerId}; Collider: {colliderType}", this);
        Event(Message.Destroy, Team, ViewID, performerId, colliderType == ColliderType.Head, DestroyType.HPSystem);
        MoveTo(layerOnDestroy);
        if (IsMine) ExtensionsBase.Reaction(StaticType.UI, Message.Result, ResultContext.PlayerDead, true);
        // Only the device that the unit is local to counts the seconds. Copies elsewhere stay down
        // until the Respawn event reaches their RespawnReceive.
        if (IsLocal)
        {
            ExtensionsBase.Instance<INetEventsDispatcher>(StaticType.NetEventsDispatcher)?.RaiseEvent(NetEvent.PlayerDead, ViewID, performerId);
            StartRoutine(Return());
        }

        foreach (var target in _aimingTargets) target.Send();
    }

    public void Respawn(Transform point)
    {
        // Read before the unit moves, so the others are sent the same values that are used here,
        // even when the point is the unit's own transform.
        var (position, rotation) = (point.Position, point.Rotation);
        RespawnReceive(position, rotation);
        ExtensionsBase.Instance<IHitPointsContainer>(StaticType.HitPointsContainer)?.Respawn(ViewID, position, rotation);
    }

    /// <summary>The same without telling the others who take part.</summary>
    public void RespawnReceive(Vector3 position, Quaternion rotation)
    {
        Transform.Position = position;
        Transform.Rotation = rotation;
        // The unit is placed first, so whoever hears Respawn finds it at its new position. The
        // processor refills the points and then calls RespawnComplete.
        Processor.Respawn();
    }

    /// <summary>The unit lives again: the last step of a return.</summary>
    public void RespawnComplete()
    {
        // Takes the unit out of the layer that Die put it in, so this must follow each return.
        MoveTo(IsMine ? "LocalPlayer" : "RemotePlayer");
        if (IsMine)
        {
            Show(HitPoints);
            ExtensionsBase.Reaction(StaticType.UI, Message.Result, false);
        }

        Event(Message.Respawn);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ImpactApplied && IsMine) Show(HitPoints);
    }

    public override void AddSubscriber(ISubscriber? subscriber)
    {
        // OnStart passes services that may be absent or no subscribers, which arrive here as null.
        if (subscriber == null) Log.Info($"Subscriber is null! {Name}", this);
        else base.AddSubscriber(subscriber);
    }

    protected override void OnStart()
    {
        // A unit that stands in a scene was made by no loader.
        if (container == null && colliderDependences.Length == 0) Init();
        foreach (var service in Listeners) AddSubscriber(ExtensionsBase.Instance(service) as ISubscriber);
        if (IsMine)
            foreach (var service in OwnListeners) AddSubscriber(ExtensionsBase.Instance(service) as ISubscriber);
        SubscribeFirst<IAnimatorHandler>();
        SubscribeFirst<ISoundSettings>();
        SubscribeFirst<IHitHandler>();
        SubscribeFirst<IUnitController>();

        // Covers a unit that was given dependences but no colliders; without this, no collider
        // would be registered below.
        if (colliders.Length == 0) colliders = [.. colliderDependences.Select(static dependence => dependence.collider).OfType<Collider>()];
        // Weapons look up the collider they hit in this registry and call Process on its owner.
        // OnDestroy removes the same array, so it must not be replaced in between.
        CollidersContainer?.AddCollidable(colliders, this);
        ExtensionsBase.Instance<IHitPointsContainer>(StaticType.HitPointsContainer)?.Register(this);
        if (GetComponent<AnimatorSystemBase>() is { } animator) AddSubscriber(animator);
        _aimingTargets = [.. Object.GetComponentsInChildren<IAimingTarget>()];
        if (HitPoints.max <= 0) Log.Warning($"{Name} has no hit points and can't be hurt", this);
    }

    protected override void OnDestroy()
    {
        ExtensionsBase.Instance<IMaster>(StaticType.Master)?.RemoveHPSystem(this);
        CollidersContainer?.RemoveCollidable(colliders);
        ExtensionsBase.Instance<IHitPointsContainer>(StaticType.HitPointsContainer)?.UnRegister(this);
    }

    private IEnumerator Return()
    {
        yield return new WaitSeconds(RespawnSeconds);
        // Null without a controller as well as without a point; the unit then returns at its own
        // transform.
        var point = RespawnController?.GetPoint(Team, FreeDistance);
        if (point == null) Log.Warning($"{Name} returns where it fell: team {Team} has no spawn point", this);
        Respawn(point ?? Transform);
    }

    private void SubscribeFirst<T>() where T : class
    {
        if (Object.GetComponentInChildren<T>() is ISubscriber found) AddSubscriber(found);
    }

    private void MoveTo(string layer)
    {
        // An empty or unknown layer leaves the unit where it is.
        if (layer.Length > 0 && World.Layers.Has(layer)) Object.SetLayer(World.Layers.Index(layer));
    }

    /// <summary>
    /// The interface has one display for hit points, so callers check IsMine first.
    /// </summary>
    private static void Show(Clamper hitPoints) =>
        ExtensionsBase.Reaction(StaticType.UI, Message.ParameterChanged, SettingName.HP, hitPoints.current, hitPoints.max);
}
