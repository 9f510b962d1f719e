using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A mast, a boom, a bowsprit or an oar.</summary>
public sealed record Spar(Corner From, Corner To, string Color = Paint.Oak, double Width = 4) : IPart
{
    public void Draw(Canvas canvas) => canvas.Pole(Outline.Open(From, To), Color, Width);
}
