using System.Numerics;

namespace Varnok.Engine;

/// <summary>An upright pillar with round ends. The height goes from end to end.</summary>
public sealed class CapsuleCollider : Collider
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

    public float Height
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = 2;

    private protected override (Vector3 Half, float Skin) Measure(Vector3 scale)
    {
        var radius = Radius * MathF.Max(scale.X, scale.Z);
        return (new Vector3(0, MathF.Max((Height * scale.Y / 2) - radius, 0), 0), radius);
    }
}
