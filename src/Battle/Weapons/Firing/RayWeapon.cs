using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Hits at once what stands in the line of fire.</summary>
public class RayWeapon : WeaponLogic
{
    /// <summary>Where the last shot ended, in something or in the air.</summary>
    public Vector3 Impact { get; private set; }

    public override void Perform()
    {
        base.Perform();
        var start = Muzzle;
        Log.Info($"Use Ray weapon! {Point.Object.Name}", Point.Object);
        Impact = start;
        if (Way(start) is not { } way) return;
        way = Vector3.Normalize(Vector3.Normalize(way) + Dispersion);
        var isHit = Cast(start, way, out var found);
        Impact = isHit ? found.Point : start + (way * settings[SettingName.Scope].current);
        if (!isHit) return;

        Event(Message.Hit, hit, found.Collider.Surface, found.Point, found.Normal);
        if (VelmoreBase.CollidersContainer is not { } registry) Log.Error($"Please, put 'CollidersContainer' to SystemInstantiator! {Point.Object.Name}", Point.Object);
        else registry.GetCollider(found.Collider)?.Process(PerformerId, found.Collider, settings, found.Point, Team);
    }

    /// <summary>The player shoots where his view aims, everybody else at his own target. Null where there is no view.</summary>
    internal Vector3? Way(Vector3 start)
    {
        if (!IsOwn) return Aside(AimingPoint - start);
        return MainCameraAim.View is { } view ? Aside(view.AimFrom(start)) : null;
    }

    /// <summary>A target on the muzzle itself is hit straight ahead.</summary>
    private Vector3 Aside(Vector3 way) => way == Vector3.Zero ? Point.Forward : way;
}
