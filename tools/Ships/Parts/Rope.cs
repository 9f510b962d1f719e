using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>Thin rigging, too fine for the silhouette.</summary>
public sealed record Rope(params Corner[] Points) : IPart
{
    public void Draw(Canvas canvas) => canvas.Line(Outline.Open(Points), Paint.Ink, 2.2, 0.8);
}
