using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Turns something that lies in the world, until it is picked up.</summary>
public class ObjectRotation : VelmoreBase, ISubscriber, IPickUpSubscriber
{
    /// <summary>Degrees a second about its own axes.</summary>
    public Vector3 euler;

    public void SetAxis(Vector3 axis) => euler = axis;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.PickedUp) Enabled = false;
    }

    protected override void OnFrame() => Transform.LocalRotation *= Angles.FromEuler(euler * World.Time.Delta);
}
