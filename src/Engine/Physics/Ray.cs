using System.Numerics;

namespace Varnok.Engine;

/// <summary>A line from a point on in one direction: where somebody looks or aims.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + (Direction * distance);
}
