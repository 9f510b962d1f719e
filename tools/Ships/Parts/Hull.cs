using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A hull, given by the upper ends of its stern and its bow; the rest of it reaches below the water.</summary>
public sealed record Hull(Corner Stern, Corner Bow, string Color) : IPart
{
    private const double Keel = 176;

    /// <summary>How far the deck line hangs down between its ends.</summary>
    public double Sag { get; init; } = 8;

    /// <summary>How far the foot of the bow stands behind its head.</summary>
    public double Rake { get; init; } = 24;

    /// <summary>How far the foot of the stern stands before its head.</summary>
    public double Tuck { get; init; } = 10;

    /// <summary>The belly of the bow; negative for a bow that curves inward.</summary>
    public double Flare { get; init; } = 5;

    /// <summary>The band below the deck line.</summary>
    public string? Trim { get; init; }

    public double TrimWidth { get; init; } = 7;

    /// <summary>The paint above the waterline.</summary>
    public string? Boot { get; init; }

    public double BootTop { get; init; } = 157;

    /// <summary>The number of seams between planks.</summary>
    public int Planks { get; init; }

    public void Draw(Canvas canvas)
    {
        string outline = Outline.Closed((Stern.X, Stern.Y, -Sag), (Bow.X, Bow.Y, Flare), (Bow.X - Rake, Keel), (Stern.X + Tuck, Keel, 4));
        canvas.Body(outline, Color, details: () =>
        {
            for (int i = 1; i <= Planks; i++)
            {
                canvas.Line(Sheer(TrimWidth + i * 12), Paint.Ink, 2.5, 0.3);
            }
            if (Boot != null)
            {
                canvas.Fill(Outline.Box(0, BootTop, Canvas.Size, 40), Boot);
                canvas.Line($"M0 {Outline.N(BootTop)}H200", Paint.White, 2.5, 0.7);
            }
            if (Trim != null)
            {
                canvas.Line(Sheer(TrimWidth / 2 + 1), Trim, TrimWidth + 2);
                canvas.Line(Sheer(TrimWidth + 3), Paint.Ink, 2.5, 0.45);
            }
            canvas.Line(Sheer(4), Paint.White, 2.5, 0.55);
        });
    }

    private string Sheer(double down) => Outline.Open((Stern.X - 4, Stern.Y + down, -Sag), (Bow.X + 4, Bow.Y + down));
}
