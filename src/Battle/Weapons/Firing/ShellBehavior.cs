using System.Collections;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Something that flies and bursts: at the first touch of anything but its own team and the dead, or when its time is up.</summary>
public class ShellBehavior : Component, ITeam
{
    public ShellType type;
    public Body? rigidbody;

    [EffectSelector]
    public int vfxId = -1;

    private Settings _settings = new();
    private Shell? _shell;

    public int Team { get; set; }
    public int PerformerId { get; set; } = -1;
    public ShellType Type => type;
    public Body? Rig => rigidbody ??= GetComponent<Body>();

    public void Init(Settings settings, Shell shell)
    {
        (_settings, _shell) = (settings, shell);
        StartRoutine(Live(settings[SettingName.LifeTime].RandomValue()));
    }

    /// <summary>Bursts, once.</summary>
    public void Explosion(int performerId, Collider? collider)
    {
        if (_shell == null) return;
        VelmoreBase.Effects?.Play(vfxId, Transform.Position, Transform.Rotation);
        ExtensionsBase.Instance<IExplosionSystem>(StaticType.ExplosionSystem)?.Explosion(performerId, Team, vfxId, Transform.Position, collider, _settings);
        DestroyShell();
    }

    public void DestroyShell()
    {
        _shell = null;
        Object.Destroy();
    }

    protected override void OnPhysics() => _shell?.Fly();

    protected override void OnTriggerEnter(Collider other)
    {
        var owner = VelmoreBase.CollidersContainer?.GetCollider(other);
        if (owner?.TeamController?.Team == Team || owner is IHitPointsSystem { HitPoints.Minimum: true }) return;
        // Another shell is solid enough.
        if (!other.StopsShots() && other.Object.GetComponentInParent<ShellBehavior>() == null) return;
        Explosion(PerformerId, other);
    }

    private IEnumerator Live(float seconds)
    {
        yield return new WaitSeconds(seconds);
        Explosion(PerformerId, null);
    }
}
