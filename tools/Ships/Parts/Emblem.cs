/*
 * Paints one of a fixed set of signs, centred on a point and scaled by a single size. Draw picks
 * the strokes and fills by the Sign value and gives them to the canvas in painting order, later
 * ones on top. It is used directly as a ship's part and also by SquareSail, which draws one inside
 * its own cloth.
 */
using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>
/// The default value is Sun, so a part that may go without a sign holds a nullable Sign.
/// </summary>
public enum Sign
{
    Sun,
    Star,
    Anchor,
    Skull,
    Crown,
    Heart,
    Fish,
    Snow,
}

/// <summary>A sign painted on a sail, a funnel or a hull.</summary>
public sealed record Emblem(Sign Sign, double X, double Y, double Size, string Color) : IPart
{
    public void Draw(Canvas canvas)
    {
        // Measures below are shares of r, so a sign keeps its proportions at any Size; y grows
        // downwards.
        double x = X, y = Y, r = Size / 2;
        switch (Sign)
        {
            case Sign.Sun:
                canvas.Fill(Outline.Star(x, y, r, 10, 0.66), Color);
                // Half-clear white lightens the middle whatever Color is.
                canvas.Fill(Outline.Circle(x, y, r * 0.45), Paint.White, 0.45);
                break;
            case Sign.Star:
                canvas.Fill(Outline.Star(x, y, r), Color);
                break;
            case Sign.Anchor:
                // Stroke width grows with the sign: Size 24 gives r 12 and w 3.84.
                double w = r * 0.32;
                canvas.Line(Outline.Circle(x, y - r * 0.75, r * 0.22), Color, w * 0.8);
                canvas.Line(Outline.Open((x, y - r * 0.5), (x, y + r * 0.9)), Color, w);
                canvas.Line(Outline.Open((x - r * 0.45, y - r * 0.2), (x + r * 0.45, y - r * 0.2)), Color, w);
                // The negative bulge makes the arms hang down between their tips.
                canvas.Line(Outline.Open((x - r * 0.8, y + r * 0.25, -r * 0.6), (x + r * 0.8, y + r * 0.25)), Color, w);
                break;
            case Sign.Skull:
                // The crossed bones come first, so that the head and jaw cover the place where
                // they meet.
                canvas.Line(Outline.Open((x - r, y + r * 0.3), (x + r, y + r)), Color, r * 0.24);
                canvas.Line(Outline.Open((x + r, y + r * 0.3), (x - r, y + r)), Color, r * 0.24);
                canvas.Fill(Outline.Circle(x, y - r * 0.25, r * 0.68), Color);
                canvas.Fill(Outline.Box(x - r * 0.36, y, r * 0.72, r * 0.66, r * 0.15), Color);
                canvas.Fill(Outline.Circle(x - r * 0.27, y - r * 0.2, r * 0.2), Paint.Ink);
                canvas.Fill(Outline.Circle(x + r * 0.27, y - r * 0.2, r * 0.2), Paint.Ink);
                break;
            case Sign.Crown:
                canvas.Fill(Outline.Closed((x - r, y - r * 0.5), (x - r * 0.5, y + r * 0.1), (x, y - r * 0.85), (x + r * 0.5, y + r * 0.1),
                    (x + r, y - r * 0.5), (x + r * 0.75, y + r * 0.75), (x - r * 0.75, y + r * 0.75)), Color);
                break;
            case Sign.Heart:
                // Corners run clockwise from the notch, and each bulge bends the side that leaves
                // its corner. The shoulders therefore carry different numbers, though the two
                // halves mirror each other.
                canvas.Fill(Outline.Closed((x, y - r * 0.45, r * 0.45), (x + r * 0.95, y - r * 0.2, r * 0.12), (x, y + r, r * 0.12),
                    (x - r * 0.95, y - r * 0.2, r * 0.45)), Color);
                break;
            case Sign.Fish:
                // Two corners with bulging sides make a lens; the tail starts inside it, so no gap
                // shows.
                canvas.Fill(Outline.Closed((x - r * 0.5, y, r * 0.4), (x + r, y, r * 0.4)), Color);
                canvas.Fill(Outline.Closed((x - r * 0.3, y), (x - r, y + r * 0.5), (x - r, y - r * 0.5)), Color);
                canvas.Fill(Outline.Circle(x + r * 0.5, y - r * 0.1, r * 0.13), Paint.Ink);
                break;
            case Sign.Snow:
                // Three strokes through the centre, at 90, 150 and 210 degrees, give six arms.
                for (int i = 0; i < 3; i++)
                {
                    double a = Math.PI * i / 3 + Math.PI / 2, dx = r * Math.Cos(a), dy = r * Math.Sin(a);
                    canvas.Line(Outline.Open((x - dx, y - dy), (x + dx, y + dy)), Color, r * 0.26);
                }
                break;
        }
    }
}
