using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A bank of oars that dip into the water behind their holes.</summary>
public sealed record Oars(int Count, double First, double Last, double Top, string Color = Paint.Straw) : IPart
{
    public double Reach { get; init; } = 16;

    public void Draw(Canvas canvas)
    {
        for (int i = 0; i < Count; i++)
        {
            double x = First + (Last - First) * i / Math.Max(1, Count - 1);
            canvas.Pole(Outline.Open((x, Top), (x - Reach, 179)), Color, 3, 2);
        }
    }
}
