namespace Varnok.Ships.Drawing;

/// <summary>A corner of an outline; <paramref name="Bulge"/> bends the edge that leaves it, outward when the outline runs clockwise.</summary>
public readonly record struct Corner(double X, double Y, double Bulge = 0)
{
    public static implicit operator Corner((double X, double Y) p) => new(p.X, p.Y);

    public static implicit operator Corner((double X, double Y, double Bulge) p) => new(p.X, p.Y, p.Bulge);
}
