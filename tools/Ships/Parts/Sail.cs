using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A sail set along the ship: jib, gaff, lateen, spinnaker. Corners run clockwise.</summary>
public sealed record Sail(string Color, params Corner[] Corners) : IPart
{
    /// <summary>Level stripes of a second colour.</summary>
    public string? Stripe { get; init; }

    /// <summary>Battens that lie in the sail, the mark of a junk.</summary>
    public int Battens { get; init; }

    public void Draw(Canvas canvas)
    {
        double top = Corners.Min(c => c.Y), bottom = Corners.Max(c => c.Y), height = bottom - top;
        double left = Corners.Min(c => c.X) - 9, right = Corners.Max(c => c.X) + 9;
        canvas.Body(Outline.Closed(Corners), Color, details: () =>
        {
            if (Stripe != null)
            {
                canvas.Fill(Outline.Box(left, bottom - height * 0.36, right - left, height * 0.16), Stripe);
                canvas.Fill(Outline.Box(left, bottom - height * 0.68, right - left, height * 0.16), Stripe);
            }
            for (int i = 1; i <= Battens; i++)
            {
                double y = top + height * i / (Battens + 1);
                canvas.Line(Outline.Open((left, y + 4), (right, y - 7)), Paint.Ink, 3, 0.6);
            }
            // The leech lies in the shade of the belly.
            canvas.Line(Outline.Open(Corners[^1], Corners[0]), Paint.White, 8, 0.35);
        });
    }
}
