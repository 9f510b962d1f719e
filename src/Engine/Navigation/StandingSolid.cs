using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Varnok.Engine;

/// <summary>A part of a collider with the place that it had when it was asked for, so that another thread can look at it while the game goes on.</summary>
internal readonly struct StandingSolid
{
    private readonly RigidBodyShape _shape;
    private readonly JVector _position;
    private readonly JQuaternion _orientation;

    public StandingSolid(RigidBodyShape shape)
    {
        _shape = shape;
        (_position, _orientation) = (shape.RigidBody!.Position, shape.RigidBody.Orientation);
        shape.CalculateBoundingBox(_orientation, _position, out var box);
        Bounds = new Bounds(box.Min, box.Max);
    }

    public Bounds Bounds { get; }

    /// <inheritdoc cref="ColliderShape.Covers"/>
    public bool Covers(out Vector3 middle, out Vector3 half, out Vector2 side)
    {
        (middle, half, side) = (default, default, default);
        return _shape is ColliderShape shape && shape.Covers(_position, _orientation, out middle, out half, out side);
    }

    public bool RayCast(Vector3 origin, Vector3 direction, out Vector3 normal, out float distance)
    {
        var from = JVector.ConjugatedTransform((JVector)origin - _position, _orientation);
        var met = _shape.LocalRayCast(from, JVector.ConjugatedTransform(direction, _orientation), out var found, out distance);
        normal = JVector.Transform(found, _orientation);
        return met;
    }
}
