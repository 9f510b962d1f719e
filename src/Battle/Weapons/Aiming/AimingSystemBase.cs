using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Turns a part of a weapon to where it should point.</summary>
public interface IAimingSystem
{
}

/// <summary>Turns a part of a weapon, such as a turret, about one axis.</summary>
public abstract class AimingSystemBase : SenderComponent, IAimingSystem
{
    public Transform? obj;

    /// <summary>Its front is the middle of what the part can reach.</summary>
    public Transform? baseTransform;

    /// <summary>The axis that the part turns about.</summary>
    public Vector3 axis = Vector3.UnitY;

    public float speed = 10;

    public override string Description
    {
        get => $"[AimingSystemBase]{Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>The share of a turn that belongs to this frame.</summary>
    protected float Share => Math.Clamp(World.Time.Delta * speed, 0, 1);
}
