using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>Flat paint on what lies below it.</summary>
public sealed record Mark(string Color, string Path, double Opacity = 1) : IPart
{
    public void Draw(Canvas canvas) => canvas.Fill(Path, Color, Opacity);
}
