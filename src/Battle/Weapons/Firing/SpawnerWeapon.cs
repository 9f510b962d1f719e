using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Shows where a turret would stand while the trigger is held, and puts it there.</summary>
public class SpawnerWeapon : WeaponLogic
{
    /// <summary>How upright the surface's normal is on which a turret can stand.</summary>
    private const float Flat = 0.7f;
    private const float Aside = 0.6f;

    private Transform? _turretHologram;
    private Transform? _turretWeapon;
    private bool _isPlaced;
    private bool _isTargeting;

    /// <summary>Without a place there is no turret, and no shot is spent.</summary>
    public override bool IsReady => _isPlaced && Hologram != null;

    private Transform? Hologram => _turretHologram is { Object.IsDestroyed: false } ? _turretHologram : null;

    public override void Prepare()
    {
        ColoredDebug.Log("Prepare SpawnerWeapon!", null, RichColor.Orange);
        _isTargeting = true;
        VelmoreBase.Coroutines?.StartStaticCoroutine(this, Target());
        if (Hologram is { } shown) shown.Object.SetActive(_isPlaced);
    }

    /// <summary>A reload has taken the place of the search, and goes on.</summary>
    public override void Cancel()
    {
        if (!_isTargeting || Cooldown) return;
        _isTargeting = false;
        VelmoreBase.Coroutines?.StopStaticCoroutine(this);
        Hologram?.Object.SetActive(false);
    }

    public override void Perform()
    {
        ColoredDebug.Log("Perform SpawnerWeapon!", null, RichColor.Orange);
        _isTargeting = false;
        VelmoreBase.Coroutines?.StopStaticCoroutine(this);
        var place = Hologram!;
        place.Object.SetActive(false);
        if (World.Templates.Find("Units/TurretWeapon") is { } template)
        {
            _turretWeapon = template.Create().Transform;
            _turretWeapon.Position = place.Position;
            _turretWeapon.Rotation = place.Rotation;
            _turretWeapon.Object.GetComponent<Sentry>()?.Init(PerformerId, Team);
        }

        base.Perform();
    }

    private IEnumerator Target()
    {
        var start = Point.Position;
        var way = AimingPoint - start;
        while (!Point.Object.IsDestroyed)
        {
            // A turret stands on the ground, also before a wall.
            if (Cast(start, way, out var found) && (found.Normal.Y > Flat || Cast(found.Point + (found.Normal * Aside), -Vector3.UnitY, out found))) Show(found.Point);
            yield return EndOfFrame.Wait;
        }
    }

    private void Show(Vector3 place)
    {
        _turretHologram = Hologram ?? World.Templates.Find("Units/TurretHologram")?.Create().Transform;
        if (_turretHologram == null) return;
        _isPlaced = true;
        _turretHologram.Object.SetActive(true);
        _turretHologram.Position = place;
        _turretHologram.Rotation = Angles.FromEuler(Angles.ToEuler(Heading(Point.Position)) with { X = 0, Z = 0 });
    }
}
