using System.Numerics;

namespace Varnok.Engine;

/// <summary>A ball; on an object that is scaled unevenly it grows by the largest scale.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = 0.5f;

    private protected override (Vector3 Half, float Skin) Measure(Vector3 scale) =>
        (Vector3.Zero, Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}
