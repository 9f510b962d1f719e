using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Shows where a turret would stand while the trigger is held, and puts it there.</summary>
public class SpawnerWeapon : WeaponLogic
{
    private Transform? turretHologram;
    private Transform? turretWeapon;
    private bool isPlaced;

    /// <summary>Without a place there is no turret, and no shot is spent.</summary>
    public override bool IsReady => isPlaced && Hologram != null;

    private Transform? Hologram => turretHologram is { Object.IsDestroyed: false } ? turretHologram : null;

    public override void Prepare()
    {
        ColoredDebug.Log("Prepare SpawnerWeapon!", null, RichColor.Orange);
        VelmoreBase.Coroutines?.StartStaticCoroutine(this, Target());
        if (Hologram is { } shown) shown.Object.SetActive(isPlaced);
    }

    public override void Perform()
    {
        ColoredDebug.Log("Perform SpawnerWeapon!", null, RichColor.Orange);
        VelmoreBase.Coroutines?.StopStaticCoroutine(this);
        var place = Hologram!;
        place.Object.SetActive(false);
        if (World.Templates.Find("Units/TurretWeapon") is { } template)
        {
            turretWeapon = template.Create().Transform;
            turretWeapon.Position = place.Position;
            turretWeapon.Rotation = place.Rotation;
            turretWeapon.Object.GetComponent<Sentry>()?.Init(PerformerId, Team);
        }

        base.Perform();
    }

    private IEnumerator Target()
    {
        var start = Point.Position;
        var way = AimingPoint - start;
        while (!Point.Object.IsDestroyed)
        {
            if (Cast(start, way, out var found)) Show(found.Point);
            yield return EndOfFrame.Wait;
        }
    }

    private void Show(Vector3 place)
    {
        turretHologram = Hologram ?? World.Templates.Find("Units/TurretHologram")?.Create().Transform;
        if (turretHologram == null) return;
        isPlaced = true;
        turretHologram.Object.SetActive(true);
        turretHologram.Position = place;
        turretHologram.Rotation = Angles.FromEuler(Angles.ToEuler(Heading()) with { X = 0, Z = 0 });
    }
}
