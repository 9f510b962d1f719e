using System.Numerics;
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Lobs grenades along an arc that is worked out, and shown, while the trigger is held.</summary>
public class GrenadeLauncher : WeaponLogic
{
    private const int ArcPoints = 12;
    private const float Steepest = 70 * Angles.ToRadians;
    private const float Flattest = -20 * Angles.ToRadians;

    private readonly Vector3[] _trajectory = new Vector3[ArcPoints];
    private bool _isPrepared;

    protected override float Girth => 0.25f;

    /// <summary>Its arc soon passes above what is farther away.</summary>
    protected override float Cover => 1.5f;

    public override void Prepare()
    {
        var (muzzle, aim) = (Muzzle, AimingPoint);
        // The launch speed is that of a level shot: what lies higher needs more.
        var reach = Vector3.Distance(muzzle, aim) + MathF.Max(0, aim.Y - muzzle.Y);
        BallisticAiming.GetBallisticTarget(muzzle, Point.Forward, muzzle, aim, reach, Steepest, Flattest, ArcPoints, _trajectory);
        _isPrepared = true;
        Event(Message.WeaponPrepared, _trajectory);
    }

    public override void Perform()
    {
        base.Perform();
        Log.Info("Perform Grenade Launcher");
        if (!_isPrepared) Prepare();
        _isPrepared = false;
        // A grenade keeps its own arc, wherever the next one is aimed.
        Launch(Muzzle, [.. _trajectory]);
    }
}
