using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok;

/// <summary>
/// The eyes and hands of a bot in a match, beside whatever its brain has it do. It sees what is before it on a free line,
/// turns and aims no faster than a person, and fires in bursts. It remembers for a while where somebody was.
/// </summary>
public class BotFighter : VelmoreBase
{
    private const float LookAround = 0.2f;

    // Where eyes and chest are, as shares of a body's height: who crouches is low.
    private const float Eyes = 0.85f;
    private const float Chest = 0.68f;

    /// <summary>Not at heads: that would end it with one shot.</summary>
    private const float Belt = 0.56f;

    /// <summary>Whoever comes this near is noticed from behind as well.</summary>
    private const float Earshot = 4;

    private const float FarthestSight = 70;

    /// <summary>A friend this near to the line of fire is in the way.</summary>
    private const float FriendsGap = 0.7f;

    private static readonly Dictionary<int, HitPointsSystem> Nobody = [];

    /// <summary>The trigger is pressed anew each time, so that slow weapons fire as well.</summary>
    private static readonly object?[][] Shot = [[ButtonKey.Fire1, ButtonMode.Down], [ButtonKey.Fire1, ButtonMode.Press], [ButtonKey.Fire1, ButtonMode.Up]];

    private readonly SteadyParameters<Ray, Vector3> _look = new();

    public BotSkill skill = new();

    private IUnitController? _unit;
    private HitPointsSystem? _own;
    private ISubscriber? _armed;
    private Transform? _aim;
    private Vector3 _sight;
    private Vector3 _miss;
    private float _wait;
    private float _seen;
    private float _burst;
    private float _memory;
    private float _startled;

    /// <summary>Whom it sees now.</summary>
    public HitPointsSystem? Enemy { get; private set; }

    /// <summary>Where it last knew of an enemy, until it forgets.</summary>
    public Vector3? Trace { get; private set; }

    /// <summary>What it looks at while there is nobody.</summary>
    public Vector3? Watched { get; set; }

    public bool IsReloading => _unit?.WeaponSwitcher?.CurrentWeapon is WeaponBehavior { Weapon.Cooldown: true };

    /// <summary>How far its weapon reaches.</summary>
    public float Reach => _unit?.WeaponSwitcher?.CurrentWeapon?.SettingsContainer.GetSetting(SettingName.Scope).current ?? 0;

    /// <summary>Where a match is played, nobody shoots before it has begun.</summary>
    public static bool MayFire => ExtensionsBase.Instance<GameRules>(StaticType.GameRules)?.Processor is not { Phase: not GamePhase.Game };

    /// <summary>Somebody has hurt it: it turns to where that came from.</summary>
    public void Feel(Transform attacker)
    {
        if (Enemy != null) return;
        _startled = skill.memory;
        Remember(attacker.Position);
    }

    public void Forget() => Trace = null;

    /// <summary>How far it is from a place to the nearest opponent: a bot can't see that, but hears on which side the battle is.</summary>
    public float NoiseAt(Vector3 place) =>
        Everybody().Where(other => other.Team != _own?.Team && !other.HitPoints.Minimum).Select(other => Vector3.Distance(other.Transform.Position, place)).DefaultIfEmpty(0).Min();

    /// <summary>Whether something stands between the enemy and somebody of this height at a place.</summary>
    public bool IsHidden(Vector3 place, float height) =>
        (Enemy != null ? At(Enemy, Eyes) : Trace + new Vector3(0, 1.6f, 0)) is { } eye && !IsFree(eye, place + new Vector3(0, height, 0));

    protected override void OnStart()
    {
        _unit = GetComponent<IUnitController>();
        _own = GetComponent<HitPointsSystem>();
        _aim = new SceneObject("aim", Object).Transform;
        // A bot strolls until somebody makes it run.
        _unit?.SettingsContainer.GetSetting(SettingName.Speed).current = skill.pace;
        (_unit as ISubscriber)?.Reaction(Message.Button, [ButtonKey.Walk, ButtonMode.Down]);
    }

    protected override void OnFrame()
    {
        if (_unit == null || _own == null || _unit.WeaponSwitcher?.CurrentWeapon is not ISubscriber weapon) return;
        if (_own.HitPoints.Minimum)
        {
            (Enemy, Trace, Watched) = (null, null, null);
            return;
        }

        if (weapon != _armed)
        {
            // What it has just taken knows no target yet.
            _armed = weapon;
            Enemy = null;
        }

        _startled -= World.Time.Delta;
        if ((_memory -= World.Time.Delta) <= 0) Trace = null;
        if ((_wait -= World.Time.Delta) <= 0) Look(weapon);
        if ((Enemy != null ? At(Enemy, Chest) : Watched) is not { } goal) return;
        var isFacing = Turn(goal);
        if (Enemy == null) return;
        Aim(At(Enemy, Belt));
        _seen += World.Time.Delta;
        if (!MayFire || !isFacing || _seen < skill.reaction || Vector3.Distance(Transform.Position, goal) > Reach) return;
        if ((_burst -= World.Time.Delta) < -skill.pause) _burst = skill.burst * World.Random.Range(0.5f, 1.3f);
        if (_burst <= 0 || IsFriendInTheWay(goal)) return;
        foreach (var press in Shot) weapon.Reaction(Message.Button, press);
    }

    private static Vector3 At(HitPointsSystem body, float share) =>
        body.Transform.Position + new Vector3(0, (body.GetComponent<CapsuleCollider>()?.Height ?? 1.9f) * share, 0);

    /// <summary>All units, the dead too.</summary>
    private static Dictionary<int, HitPointsSystem>.ValueCollection Everybody() => ExtensionsBase.Instance<HitPointsContainer>(StaticType.HitPointsContainer)?.All ?? Nobody.Values;

    private bool IsFree(Vector3 from, Vector3 to) => !World.Physics.Line(from, to, World.Layers.Mask("Default", "Terrain"), triggers: false);

    private void Remember(Vector3 place) => (Trace, _memory) = (place, skill.memory);

    /// <summary>Turns as fast as a person can; true when it faces the place.</summary>
    private bool Turn(Vector3 place)
    {
        var way = place - Transform.Position;
        var (now, wanted) = (Transform.Forward, MathF.Atan2(way.X, way.Z));
        var left = MathF.IEEERemainder(wanted - MathF.Atan2(now.X, now.Z), MathF.Tau);
        var step = skill.turn * Angles.ToRadians * World.Time.Delta;
        var yaw = wanted - left + Math.Clamp(left, -step, step);
        (_unit as ISubscriber)!.Reaction(Message.Aiming, _look.With(new Ray(Transform.Position, new Vector3(MathF.Sin(yaw), 0, MathF.Cos(yaw))), place));
        return MathF.Abs(left) < 0.2f;
    }

    /// <summary>The aim drags behind who runs, and steadies the longer he is in sight.</summary>
    private void Aim(Vector3 target)
    {
        _sight = Vector3.Lerp(_sight, target, Math.Clamp(skill.steadiness * World.Time.Delta, 0, 1));
        var haste = 1 + (3 / (1 + (2 * _seen)));
        _aim!.Position = _sight + (_miss * (Vector3.Distance(Transform.Position, target) * skill.spread * haste));
    }

    private void Look(ISubscriber weapon)
    {
        _wait = LookAround;
        Restock();
        _miss = World.Random.InBall();
        _miss.Y = -MathF.Abs(_miss.Y);
        var found = FindEnemy();
        if (found != null) Remember(found.Transform.Position);
        if (found == Enemy) return;
        Enemy = found;
        _seen = 0;
        if (found != null) _sight = At(found, Belt);
        weapon.Reaction(Message.Targetting, [found == null ? null : _aim]);
    }

    /// <summary>A bot looks for no fresh shots, so its reserve never ends; else those who stay in for long only stand and wait.</summary>
    private void Restock()
    {
        if (_unit?.WeaponSwitcher?.CurrentWeapon?.SettingsContainer.GetSetting(SettingName.Ammunition) is { current: < 1 } reserve) reserve.Refresh();
    }

    private HitPointsSystem? FindEnemy()
    {
        var eye = At(_own!, Eyes);
        var nearest = FarthestSight;
        HitPointsSystem? found = null;
        foreach (var other in Everybody())
        {
            if (other.Team == _own!.Team || other.HitPoints.Minimum) continue;
            var place = At(other, Chest);
            var distance = Vector3.Distance(eye, place);
            if (distance >= nearest || !IsNoticed(other, place - eye, distance) || !IsFree(eye, place)) continue;
            (found, nearest) = (other, distance);
        }

        return found;
    }

    private bool IsNoticed(HitPointsSystem other, Vector3 way, float distance) =>
        other == Enemy || _startled > 0 || distance < Earshot || Vector3.Dot(way / distance, Transform.Forward) > MathF.Cos(skill.sight / 2 * Angles.ToRadians);

    private bool IsFriendInTheWay(Vector3 target)
    {
        var start = At(_own!, Chest);
        var way = target - start;
        foreach (var friend in Everybody())
        {
            if (friend == _own || friend.Team != _own!.Team || friend.HitPoints.Minimum) continue;
            var offset = At(friend, Chest) - start;
            var share = Vector3.Dot(offset, way) / way.LengthSquared();
            if (share is > 0 and < 1 && (offset - (way * share)).Length() < FriendsGap) return true;
        }

        return false;
    }
}
