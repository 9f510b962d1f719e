using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>A turret that was put down: turns to the nearest enemy that it sees and fires, for whoever placed it.</summary>
public class Sentry : VelmoreBase, INetPlayer
{
    private const float LookAround = 0.25f;
    private const float TurnSpeed = 7;
    private const float Aimed = 5;

    /// <summary>Turns about the upright axis.</summary>
    public Transform? head;

    public WeaponBehavior? weapon;

    /// <summary>What hides an enemy.</summary>
    public LayerMask walls;

    /// <summary>Where enemies are.</summary>
    public LayerMask mask;

    private readonly List<Collider> _seen = [];
    private Collider? _target;
    private float _wait;

    public bool IsMine => false;
    public bool IsLocal => true;
    public int PlayerID { get; private set; } = -1;
    public int TeamID { get; set; }
    public int WeaponId => weapon?.WeaponData?.Id ?? -1;
    public string NickName => Object.Name;
    public Vector3 LookPoint => _target?.Bounds.Center ?? Transform.Position;
    public ISync? Sync => null;

    public void Init(int owner, int team)
    {
        (PlayerID, TeamID) = (owner, team);
        if (weapon != null) (weapon.PerformerId, weapon.Team) = (owner, team);
    }

    public void SetStats(int parameter, float delta) { }

    protected override void OnStart()
    {
        if (weapon?.GetComponent<WeaponInitializer>() is not { } initializer) return;
        initializer.settings ??= ExtensionsBase.Instance<IWeaponStorage>(StaticType.WeaponStorage)?.GetSettings(weapon.Object.Name)?.Settings;
        initializer.Init();
        Init(PlayerID, TeamID);
    }

    protected override void OnFrame()
    {
        if (head == null || weapon == null) return;
        if ((_wait -= World.Time.Delta) <= 0) Look();
        if (_target is not { IsActive: true }) return;
        var way = _target.Bounds.Center - head.Position;
        head.TurnAlong(way, World.Time.Delta * TurnSpeed);
        if (MathF.Abs(head.AngleTo(way)) < Aimed) weapon.Reaction(Message.Button, [weapon.keyShoot, weapon.mode]);
    }

    private void Look()
    {
        _wait = LookAround;
        _target = null;
        var (eye, range) = (head!.Position, weapon!.SettingsContainer.GetSetting(SettingName.Scope).current);
        var nearest = float.PositiveInfinity;
        World.Physics.Overlap(eye, range, _seen, mask);
        foreach (var collider in _seen)
        {
            var place = collider.Bounds.Center;
            if (Vector3.Distance(eye, place) is var distance && distance < nearest && IsEnemy(collider) && !World.Physics.Line(eye, place + ((eye - place) * 0.05f), walls, triggers: false))
                (_target, nearest) = (collider, distance);
        }

        weapon.Reaction(Message.Targetting, [_target?.Transform]);
    }

    private bool IsEnemy(Collider collider) => VelmoreBase.CollidersContainer?.GetCollider(collider) switch
    {
        PracticeTarget practice => practice.IsStanding,
        IHitPointsSystem unit => !unit.HitPoints.Minimum && unit.TeamController?.Team != TeamID,
        _ => false,
    };
}
