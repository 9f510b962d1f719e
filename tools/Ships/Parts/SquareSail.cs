/*
 * Draws one square sail: cloth, stripes, shade and sign first, then the yard over its upper edge.
 * SquareRig stacks several of these.
 */
using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A sail that hangs across the ship from a yard and swells towards the bow.</summary>
public sealed record SquareSail(double X, double Top, double Width, double Height, string Color) : IPart
{
    /// <summary>Upright stripes of a second colour.</summary>
    public string? Stripe { get; init; }

    public Sign? Sign { get; init; }

    public string SignColor { get; init; } = Paint.Red;

    public void Draw(Canvas canvas)
    {
        // The smaller limit wins, so a low, wide sail does not swell too far: 116 by 74 gives
        // 15.08, not 16.28.
        double half = Width / 2, belly = Math.Min(Width * 0.13, Height * 0.22);
        double bottom = Top + Height;
        // Going clockwise, a negative bulge bends inward, so both sides curve towards the bow and
        // the foot arches up.
        string path = Outline.Closed((X - half * 0.9, Top), (X + half * 0.9, Top, belly), (X + half, bottom, -belly * 0.7), (X - half, bottom, -belly * 0.8));
        canvas.Body(path, Color, details: () =>
        {
            if (Stripe != null)
            {
                // Stripes fill the first, third and fifth of five equal strips.
                double step = Width / 5;
                for (int i = -1; i <= 1; i++)
                {
                    canvas.Line(Outline.Open((X + i * 2 * step * 0.9, Top - 4, belly), (X + i * 2 * step, bottom + 4)), Stripe, step);
                }
            }
            canvas.Line(Outline.Open((X + half * 0.9, Top, belly), (X + half, bottom)), Paint.Ink, Width * 0.16, 0.12);
            if (Sign is { } sign)
            {
                // Moved towards the bow to sit on the swell.
                new Emblem(sign, X + belly * 0.6, Top + Height * 0.46, Math.Min(Width, Height) * 0.62, SignColor).Draw(canvas);
            }
        });
        canvas.Pole(Outline.Open((X - half * 0.98, Top), (X + half * 0.98, Top)), Paint.Oak, 2.5, 2.5);
    }
}
