/*
 * Draws a row of equal fittings along a straight or bent line between two centres. Draw spaces
 * them evenly, then paints each according to Kind; a Count of zero draws nothing.
 */
using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

public enum PortKind
{
    Hole,
    Gun,
    Lamp,
    Shield,
}

/// <summary>A row of openings or shields along a hull, between the centres of the first and the last.</summary>
public sealed record Ports(PortKind Kind, int Count, Corner First, Corner Last) : IPart
{
    public double Size { get; init; } = 9;

    /// <summary>
    /// Colours the lid of a Gun and the even shields, counted from 0; Second colours the odd ones.
    /// </summary>
    public string Color { get; init; } = Paint.Red;

    public string Second { get; init; } = Paint.Gold;

    public void Draw(Canvas canvas)
    {
        for (int i = 0; i < Count; i++)
        {
            // A single port sits at First; without this case 0 / 0 would give NaN.
            double t = Count == 1 ? 0 : (double)i / (Count - 1);
            double x = First.X + (Last.X - First.X) * t;
            // The bulge follows a parabola, zero at both ends and full in the middle; a negative
            // one sags like a deck. From (34, 138, -3) to (150, 136) with six ports, the third has
            // t 0.4 and y 137.2 + 2.88 = 140.08.
            double y = First.Y + (Last.Y - First.Y) * t - First.Bulge * 4 * t * (1 - t);
            double r = Size / 2;
            switch (Kind)
            {
                case PortKind.Hole:
                    canvas.Fill(Outline.Circle(x, y, r), Paint.Ink);
                    canvas.Fill(Outline.Circle(x, y, r * 0.62), Paint.Glass);
                    break;
                case PortKind.Gun:
                    canvas.Fill(Outline.Box(x - r, y - r, Size, Size, 1.5), Paint.Ink);
                    canvas.Fill(Outline.Box(x - r, y - r - 2, Size, Size * 0.42, 1), Color);
                    break;
                case PortKind.Lamp:
                    canvas.Fill(Outline.Box(x - r, y - r * 1.2, Size, Size * 1.2, 2.5), Paint.Ink);
                    canvas.Fill(Outline.Box(x - r * 0.6, y - r * 0.8, Size * 0.6, Size * 0.8, 1), Paint.Lamp);
                    break;
                case PortKind.Shield:
                    canvas.Body(Outline.Circle(x, y, r), i % 2 == 0 ? Color : Second, 3.5);
                    canvas.Fill(Outline.Circle(x, y, r * 0.3), Paint.Cloth);
                    break;
            }
        }
    }
}
