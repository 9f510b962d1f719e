using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.RANGE;

/// <summary>Lets the turrets of vehicles find its unit as long as that stands and no hill is between it and the driver.</summary>
public class TurretTarget : VelmoreBase
{
    /// <summary>How high a turret fires.</summary>
    private static readonly Vector3 Turret = new(0, 1.4f, 0);

    private bool _isFound;

    protected override void OnFrame()
    {
        if (GameManager is not { CurrentTransform: { } driver } manager || GetComponent<IUnitController>() is not { } unit) return;
        var isInReach = GetComponent<HitPointsSystem>() is not { HitPoints.Minimum: true }
            && !World.Physics.Line(driver.Position + Turret, Transform.Middle(), World.Layers.Mask("Terrain"), triggers: false);
        if (isInReach == _isFound) return;
        _isFound = isInReach;
        if (isInReach) manager.AddController(unit);
        else manager.RemoveController(unit);
    }
}
