using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>How a weapon works.</summary>
public enum WeaponType
{
    Melee = 0,
    Ray = 1,
    Shell = 2,
    Grenader = 3,
    Spawner = 4,
}

public interface IWeapon
{
    void Use();

    /// <summary>The time to the next shot starts now.</summary>
    void UpdateTimer();
}

/// <summary>
/// The rules of a weapon: how often it fires, how its magazine empties and fills again. What one use does to the world is
/// up to the kinds of weapons. Its subscribers hear of shots, hits and reloads.
/// </summary>
public abstract class WeaponLogic : IWeapon, ISender, ITeam
{
    /// <summary>A weapon scatters within this time after a shot.</summary>
    private const float Unsteady = 0.5f;
    private const float WidestScatter = 0.05f;
    private const float Clearance = 0.05f;

    /// <summary>How high above the line of sight a shot passes cover, and how far that line may be from the muzzle.</summary>
    private const float Headroom = 0.35f;
    private const float NearSight = 2.5f;

    /// <summary>Whoever is no farther from the eye looks through his own, and sees over little but what is so near to the muzzle.</summary>
    private const float OwnEyes = 1;
    private const float OwnCover = 3;

    /// <summary>Where a shot may brush cover: below and at both sides.</summary>
    private static readonly Vector2[] Edges = [new(0, -1), new(-1, 0), new(1, 0)];

    protected Settings settings = new();
    protected Transform? target;
    protected Transform[] points = [];
    protected LayerMask mask;
    protected HitType hit;
    protected int shellId = -1;

    private readonly List<RayHit> _hits = [];
    private readonly List<Collider> _near = [];
    private List<IWeaponAction> _actions = [];
    private double _useTime = -1;
    private bool _cooldown;
    private int _currentPoint;

    public int CurrentPoint => _currentPoint;
    public int PerformerId { get; set; } = -1;
    public int Team { get; set; }

    public string Description
    {
        get => "[Weapon]";
        set { }
    }

    public List<ISubscriber> Subscribers { get; } = [];

    /// <summary>Its time has come, and it is not reloading.</summary>
    public bool CanUse => points.Length > 0 && !_cooldown && Now - _useTime > 60 / settings[SettingName.RPM].current;

    /// <summary>How far what it fires reaches down from its middle.</summary>
    protected virtual float Girth => 0;

    /// <summary>How far from the muzzle cover can stop what it fires.</summary>
    protected virtual float Cover => float.PositiveInfinity;

    /// <summary>There is something for a use to do.</summary>
    public virtual bool IsReady => true;

    public Transform Point => points[_currentPoint];

    /// <summary>The target; without one the point at which the player looks, or one ahead of the muzzle, as far as the weapon reaches.</summary>
    public Vector3 AimingPoint
    {
        get
        {
            if (target is { Object.IsDestroyed: false } aimedAt) return aimedAt.Middle();
            var (start, reach) = (Point.Position, settings[SettingName.Scope].current - 1);
            if (!IsOwn || MainCameraAim.View is not { } view) return start + (Point.Forward * reach);
            var way = view.AimFrom(start);
            return start + (way * MathF.Min(1, reach / way.Length()));
        }
    }

    /// <summary>How far a shot goes astray that follows another one quickly.</summary>
    public Vector3 Dispersion =>
        World.Random.InBall() * Math.Clamp((float)(_useTime - Now) + Unsteady, 0, WidestScatter) * settings[SettingName.Radius].current;

    /// <summary>True while it reloads. Setting it to false breaks the reload off.</summary>
    public bool Cooldown
    {
        get => _cooldown;
        set
        {
            _cooldown = value;
            if (!value) VelmoreBase.Coroutines?.StopStaticCoroutine(this);
        }
    }

    protected static World World => World.Current;

    /// <summary>Who carries it; null for one that belongs to nobody.</summary>
    protected INetPlayer? User => Point.Object.GetComponentInParent<INetPlayer>();

    /// <summary>
    /// Where a shot begins: at the muzzle, before the wall that it sticks in because its user stands right there, or above
    /// the cover over which the player looks.
    /// </summary>
    protected Vector3 Muzzle
    {
        get
        {
            var end = Point.Position;
            if (User is not { } user) return OverCover(end);
            var start = user.Transform.Position with { Y = end.Y };
            var way = end - start;
            return OverCover(way != Vector3.Zero && Cast(start, way, way.Length(), out var wall) ? wall.Point - (Vector3.Normalize(way) * Clearance) : end);
        }
    }

    /// <summary>The player of this device fires it, or nobody does.</summary>
    protected bool IsOwn => User is not { IsMine: false };

    private static double Now => World.Time.Now;

    /// <summary>How far above its aim the middle of what it fires has to arrive: lower it would touch the ground long before, higher it would pass above a head.</summary>
    private Vector3 Lift => new(0, 0.8f * Girth, 0);

    private Vector3 Aim => AimingPoint + Lift;

    private bool IsReserveLimited => settings[SettingName.Ammunition].max > 0.1f;

    /// <summary>Null for a type that does not exist.</summary>
    public static WeaponLogic? Create(int performerId, WeaponType type, Transform[] points, Settings settings, LayerMask mask, HitType hit, int shellId)
    {
        WeaponLogic? weapon = type switch
        {
            WeaponType.Melee => new MeleeWeapon(),
            WeaponType.Ray => new RayWeapon(),
            WeaponType.Shell => new ShellWeapon(),
            WeaponType.Grenader => new GrenadeLauncher(),
            WeaponType.Spawner => new SpawnerWeapon(),
            _ => null,
        };
        weapon?.Init(performerId, points, settings, mask, hit, shellId);
        return weapon;
    }

    public void Init(int performerId, Transform[] points, Settings settings, LayerMask mask, HitType hit, int shellId)
    {
        (PerformerId, this.points, this.settings, this.mask, this.hit, this.shellId) = (performerId, points, settings, mask, hit, shellId);
        _actions = [new WeaponUse(this), new WeaponUpdateTimer(this)];
        if (settings[SettingName.Cage].max > 0) _actions.Add(new WeaponChangeCage(this));
    }

    /// <summary>Lets the service hear it that shows hits.</summary>
    public void Subscribe()
    {
        AddSubscriber(ExtensionsBase.Instance(StaticType.Effects) as ISubscriber);
        Event(Message.UpdateAmmo, settings);
    }

    /// <summary>Sends a shell off. Those of the present scene make it: the player's weapon comes from the lobby.</summary>
    protected void Launch(Vector3 from, params Vector3[] trajectory) =>
        Shells.Instance?.Create(shellId, PerformerId, from, Heading(from), target, Aim, trajectory.Length > 0 ? trajectory : null, settings, Team);

    public virtual void Use()
    {
        foreach (var action in _actions) action.Execute();
        Event(Message.UpdateAmmo);
    }

    public virtual void UpdateTimer() => _useTime = Now;

    /// <summary>The trigger is held, the shot is not due yet.</summary>
    public virtual void Prepare() { }

    /// <summary>The trigger was let go, and there is nothing for a use to do.</summary>
    public virtual void Cancel() { }

    public virtual void Perform() => NextPoint();

    public void NextPoint() => _currentPoint = _currentPoint + 1 < points.Length ? _currentPoint + 1 : 0;

    public void SetTarget(Transform? target)
    {
        ColoredDebug.Log($"Weapon set target: [{target?.Object.Name ?? "NULL"}]", null, ["orange"]);
        this.target = target;
    }

    public void ChangeCage()
    {
        var cage = settings[SettingName.Cage];
        cage.current--;
        if (cage.current <= 0) Reload();
        Event(Message.UpdateAmmo, settings);
    }

    /// <summary>Fills the magazine, if there is one, after a while. With nothing in reserve, what is left in the magazine stays usable.</summary>
    public void Reload()
    {
        if (settings[SettingName.Cage].max <= 0) return;
        if (IsReserveLimited && settings[SettingName.Ammunition].current < 1 && settings[SettingName.Cage].current > 0) return;
        _cooldown = true;
        Event(Message.AnimationRequest, AnimationType.Reload, true);
        var seconds = settings[SettingName.Cooldown].current;
        if (seconds >= 0) VelmoreBase.Coroutines?.StartStaticCoroutine(this, CooldownRoutine(seconds));
        Event(Message.SoundRequest, EffectTarget.Reloading);
    }

    public void AddSubscriber(ISubscriber? subscriber)
    {
        if (subscriber != null) Subscribers.Join(subscriber, this);
    }

    public void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    /// <summary>Lets go of everybody who hears it, and tells who that was.</summary>
    public ISubscriber[] DismissSubscribers()
    {
        ISubscriber[] all = [.. Subscribers];
        foreach (var subscriber in all) RemoveSubscriber(subscriber);
        return all;
    }

    public void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    /// <summary>
    /// The first thing on a line that stops a shot: neither the shooter himself nor a trigger that only watches nor a thing to
    /// pick up.
    /// </summary>
    public bool Cast(Vector3 start, Vector3 way, out RayHit hit) => Cast(start, way, settings[SettingName.Scope].current, out hit);

    private bool Cast(Vector3 start, Vector3 way, float reach, out RayHit hit)
    {
        World.Physics.RayAll(start, way, _hits, reach, mask);
        var user = User;
        foreach (var found in _hits)
        {
            if (!CanHit(found.Collider, user)) continue;
            hit = found;
            return true;
        }

        hit = default;
        return false;
    }

    /// <summary>How something leaves the muzzle: on its way to the aim, however the hand holds the weapon just now.</summary>
    protected Quaternion Heading(Vector3 from) => Aim - from is var way && way != Vector3.Zero ? Angles.LookAlong(way) : Point.Rotation;

    /// <summary>Not the user himself, nor what shots pass.</summary>
    protected static bool CanHit(Collider collider, INetPlayer? user) =>
        collider.StopsShots() && !IsPartOf(collider.Object, user?.Transform.Object);

    private static bool IsPartOf(SceneObject? item, SceneObject? whole)
    {
        if (whole == null) return false;
        while (item != null && item != whole) item = item.Parent;
        return item != null;
    }

    /// <summary>The player hits what he sees: a hedge below his line of sight does not stop the shot.</summary>
    private Vector3 OverCover(Vector3 muzzle)
    {
        if (!IsOwn || MainCameraAim.View is not { } view || Free(view, muzzle) is var free && float.IsPositiveInfinity(free)) return muzzle;
        var eye = view.Camera.Transform;
        // Beside the user's head there is room; over the muzzle there may be the cover already.
        var body = (User?.Transform.Position ?? muzzle) with { Y = muzzle.Y };
        var depth = Vector3.Dot(body - eye.Position, eye.Forward);
        // Through the user's own eyes one would see it come from above.
        if (Girth > 0 && depth < OwnEyes && free > OwnCover) return muzzle;
        var start = eye.Position + (eye.Forward * depth) + new Vector3(0, Headroom, 0);
        var way = start - body;
        return way.Length() < NearSight && !Cast(body, way, way.Length(), out _) && Free(view, start) > free ? start : muzzle;
    }

    /// <summary>How far a shot gets from there, in metres, before anything but its aim stops it; infinite if nothing does.</summary>
    private float Free(IMainCamera view, Vector3 start)
    {
        var user = User;
        if (Girth > 0)
        {
            // What is thick also bursts at what is "Thin", like the unseen border of a place; it passes what all shots pass.
            // Its girth has a little room in it: who stands at the border still fires over cover.
            World.Physics.Overlap(start, Girth - Clearance, _near, mask | World.Layers.Mask("Thin"));
            if (_near.Exists(thing => CanHit(thing, user))) return 0;
        }

        var way = view.AimFrom(start) + Lift;
        // What is thick touches a wall or the ground a little before the point at which it is aimed.
        var reach = MathF.Min(Cover, way.Length() - Clearance - (4 * Girth));
        var free = float.PositiveInfinity;
        foreach (var side in Edges)
        {
            var edge = Vector3.Transform(new Vector3(side * Girth, 0), view.Camera.Transform.Rotation);
            if (Cast(start + edge, way, reach, out var hit)) free = MathF.Min(free, hit.Distance);
        }

        return free;
    }

    private IEnumerator CooldownRoutine(float seconds)
    {
        var (cage, reserve) = (settings[SettingName.Cage], settings[SettingName.Ammunition]);
        if (IsReserveLimited)
            while (reserve.current < 1 && !Point.Object.IsDestroyed) yield return null;
        yield return new WaitSeconds(seconds);
        if (Point.Object.IsDestroyed) yield break;

        var shells = MathF.Truncate(cage.max - cage.current);
        if (IsReserveLimited) shells = MathF.Truncate(MathF.Min(reserve.current, shells));
        _cooldown = false;
        reserve.Plus(-shells);
        cage.Plus(shells);
        Event(Message.UpdateAmmo, settings);
    }
}
