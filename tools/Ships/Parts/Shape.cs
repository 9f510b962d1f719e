using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A solid body that only one ship has.</summary>
public sealed record Shape(string Color, string Path) : IPart
{
    public Shape(string color, params ReadOnlySpan<Corner> corners) : this(color, Outline.Closed(corners))
    {
    }

    public double Ink { get; init; } = 4.5;

    /// <summary>Lines painted on the body.</summary>
    public string? Lines { get; init; }

    public string LineColor { get; init; } = Paint.Ink;

    public double LineWidth { get; init; } = 3;

    public void Draw(Canvas canvas) =>
        canvas.Body(Path, Color, Ink, Lines == null ? null : () => canvas.Line(Lines, LineColor, LineWidth));
}
