using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A funnel with a coloured band and, where it works, its steam.</summary>
public sealed record Funnel(double X, double Bottom, double Width, double Height, string Color) : IPart
{
    public string Band { get; init; } = Paint.White;

    public string Cap { get; init; } = Paint.Coal;

    /// <summary>How far the top stands behind the foot.</summary>
    public double Lean { get; init; } = 4;

    /// <summary>The size of the steam; 0 for none.</summary>
    public double Steam { get; init; }

    public void Draw(Canvas canvas)
    {
        double half = Width / 2, top = Bottom - Height;
        if (Steam > 0)
        {
            foreach ((double dx, double dy, double r) in new[] { (-1.9, -1.45, 0.42), (-1.0, -1.15, 0.55), (-0.1, -0.55, 0.42) })
            {
                canvas.Fill(Outline.Circle(X - Lean + dx * Steam, top + dy * Steam, r * Steam + 2), Paint.Sky);
                canvas.Fill(Outline.Circle(X - Lean + dx * Steam - 1, top + dy * Steam - 1, r * Steam), Paint.White);
            }
        }
        canvas.Body(Outline.Closed((X - half - Lean, top), (X + half - Lean, top), (X + half, Bottom), (X - half, Bottom)), Color, 4.5, () =>
        {
            canvas.Fill(Outline.Box(X - Width * 2, top, Width * 4, Height * 0.2), Cap);
            canvas.Fill(Outline.Box(X - Width * 2, top + Height * 0.36, Width * 4, Height * 0.2), Band);
        });
    }
}
