/*
 * Holds its object at a fixed distance along a vehicle's level heading, set once by RunAlong and
 * reapplied each frame until the vehicle is gone and the object destroys itself.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>Runs ahead of a vehicle or behind it, as long as that drives.</summary>
public class LureTanvel : Component
{
    private const float Rope = 1.3f;

    public bool isBehind;

    private UnitTanvel? _vehicle;
    private float _distance;

    public void RunAlong(UnitTanvel vehicle, float distance)
    {
        _vehicle = vehicle;
        // A negative distance means behind: half a length of 2 gives -3.3, and the argument goes
        // unused.
        _distance = isBehind ? -vehicle.HalfLength - Rope : vehicle.HalfLength + distance;
        Follow(vehicle);
    }

    protected override void OnFrame()
    {
        if (_vehicle.Exists()) Follow(_vehicle);
        else Object.Destroy();
    }

    private void Follow(UnitTanvel vehicle) => Transform.Position = vehicle.Transform.Position + (Vector3.Normalize(vehicle.Transform.Forward with { Y = 0 }) * _distance);
}
