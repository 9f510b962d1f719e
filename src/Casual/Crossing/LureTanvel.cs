using System.Numerics;
using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>Runs ahead of a vehicle, as long as that drives.</summary>
public class LureTanvel : Component
{
    private UnitTanvel? _vehicle;
    private float _distance;

    public void RunAhead(UnitTanvel vehicle, float distance)
    {
        _vehicle = vehicle;
        _distance = distance + ((vehicle.Object.GetComponentInChildren<BoxCollider>()?.Size.Z ?? 0) / 2);
        Follow(vehicle);
    }

    protected override void OnFrame()
    {
        if (_vehicle.Exists()) Follow(_vehicle);
        else Object.Destroy();
    }

    private void Follow(UnitTanvel vehicle) => Transform.Position = vehicle.Transform.Position + (Vector3.Normalize(vehicle.Transform.Forward with { Y = 0 }) * _distance);
}
