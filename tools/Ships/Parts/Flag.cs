using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A waving flag with its upper corner at the pole; a negative width lets it fly towards the stern.</summary>
public sealed record Flag(double X, double Y, double Width, string Color) : IPart
{
    /// <summary>A pole from the flag down to this height.</summary>
    public double? Pole { get; init; }

    /// <summary>Two tails, as on a longship or a royal yacht.</summary>
    public bool Forked { get; init; }

    public void Draw(Canvas canvas)
    {
        if (Pole is { } foot)
        {
            canvas.Pole(Outline.Open((X, Y - 3), (X, foot)), Paint.Gold, 2, 2.2);
        }
        double w = Width, h = Math.Abs(Width) * 0.6, wave = w * 0.12;
        double end = X + w;
        string middle = Forked ? $"L{Outline.N(end - w * 0.3)} {Outline.N(Y + h * 0.5)}" : "";
        string Wave(double y, bool back) => back
            ? $"C{Outline.N(end - w * 0.3)} {Outline.N(y - wave * 1.6)} {Outline.N(X + w * 0.35)} {Outline.N(y + wave * 2)} {Outline.N(X)} {Outline.N(y)}"
            : $"C{Outline.N(X + w * 0.35)} {Outline.N(y + wave * 2)} {Outline.N(end - w * 0.3)} {Outline.N(y - wave * 1.6)} {Outline.N(end)} {Outline.N(y)}";
        string path = $"M{Outline.N(X)} {Outline.N(Y)}{Wave(Y, false)}{middle}L{Outline.N(end)} {Outline.N(Y + h)}{Wave(Y + h, true)}Z";
        canvas.Body(path, Color, 3.5);
    }
}
