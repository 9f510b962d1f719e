using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A mast with square sails one above the other, the lowest the widest.</summary>
public sealed record SquareRig(double X, double Top, double Foot, double Width, int Sails, string Color) : IPart
{
    /// <summary>The width of the highest sail as a share of the lowest.</summary>
    public double Taper { get; init; } = 0.62;

    public string? Stripe { get; init; }

    /// <summary>A second colour for every other sail.</summary>
    public string? Second { get; init; }

    public Sign? Sign { get; init; }

    public string SignColor { get; init; } = Paint.Red;

    public string MastColor { get; init; } = Paint.Oak;

    public void Draw(Canvas canvas)
    {
        canvas.Pole(Outline.Open((X, Top - 8), (X, Foot + 14)), MastColor, 4, 2.5);
        // Each sail is a little higher than the one above it.
        double weight = 0;
        for (int i = 0; i < Sails; i++)
        {
            weight += 1 + i * 0.3;
        }
        double y = Top;
        for (int i = 0; i < Sails; i++)
        {
            double height = (Foot - Top) * (1 + i * 0.3) / weight;
            double share = Sails == 1 ? 1 : Taper + (1 - Taper) * i / (Sails - 1);
            new SquareSail(X, y, Width * share, height - 4, i % 2 == 1 && Second != null ? Second : Color)
            {
                Stripe = Stripe,
                Sign = i == Sails - 1 ? Sign : null,
                SignColor = SignColor,
            }.Draw(canvas);
            y += height;
        }
    }
}
