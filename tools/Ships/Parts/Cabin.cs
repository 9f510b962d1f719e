using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A deckhouse, a castle or a whole deck, given by its lower left corner.</summary>
public sealed record Cabin(double X, double Bottom, double Width, double Height, string Color) : IPart
{
    /// <summary>How far the upper edge is moved forward at the stern side and at the bow side.</summary>
    public (double Stern, double Bow) Lean { get; init; }

    public string? Roof { get; init; }

    public int Windows { get; init; }

    public bool Round { get; init; }

    public string Pane { get; init; } = Paint.Glass;

    /// <summary>The height of a window as a share of the wall.</summary>
    public double Tall { get; init; } = 0.45;

    public void Draw(Canvas canvas)
    {
        double top = Bottom - Height, left = X + Lean.Stern, right = X + Width + Lean.Bow;
        canvas.Body(Outline.Closed((left, top), (right, top), (X + Width, Bottom), (X, Bottom)), Color, 4.5);
        double size = Height * Tall, pitch = (Width + (Lean.Bow - Lean.Stern) / 2 - 4) / Math.Max(1, Windows);
        for (int i = 0; i < Windows; i++)
        {
            double x = X + 2 + Lean.Stern / 2 + pitch * (i + 0.5), y = top + Height * 0.52;
            double width = Round ? size : Math.Min(pitch * 0.62, size * 1.25);
            string pane = Round ? Outline.Circle(x, y, size / 2) : Outline.Box(x - width / 2, y - size / 2, width, size, 2);
            canvas.Fill(pane, Pane);
            canvas.Line(pane, Paint.Ink, 2.4);
        }
        if (Roof != null)
        {
            canvas.Body(Outline.Box(left - 4, top - 5, right - left + 8, 7, 3), Roof, 4);
        }
    }
}
