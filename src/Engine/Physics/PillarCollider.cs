using System.Numerics;

namespace Varnok.Engine;

/// <summary>An upright pillar with round ends. The height goes from end to end, and grows and shrinks about the centre.</summary>
public abstract class PillarCollider : Collider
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

    private protected float OwnRadius(Vector3 scale) => Radius * MathF.Max(scale.X, scale.Z);

    /// <summary>Half the straight part between the ends.</summary>
    private protected float HalfPillar(Vector3 scale) => MathF.Max((Height * scale.Y / 2) - OwnRadius(scale), 0);

    private protected override (Vector3 Half, float Skin) Measure(Vector3 scale) => (new Vector3(0, HalfPillar(scale), 0), OwnRadius(scale));
}
