/*
 * Paints the wheel from back to front, so that the gold hub, drawn last, covers the place where
 * the spokes cross.
 */
using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A paddle wheel.</summary>
public sealed record Wheel(double X, double Y, double Radius, string Color) : IPart
{
    public void Draw(Canvas canvas)
    {
        canvas.Body(Outline.Circle(X, Y, Radius), Color, 5, () => canvas.Fill(Outline.Circle(X, Y, Radius * 0.72), Paint.Shade(Color, 0.55)));
        for (int i = 0; i < 4; i++)
        {
            // Each line is a whole diameter, so four make eight spokes, starting at 22.5 degrees
            // and 45 apart.
            double a = Math.PI * (i + 0.5) / 4, dx = Radius * 0.85 * Math.Cos(a), dy = Radius * 0.85 * Math.Sin(a);
            canvas.Line(Outline.Open((X - dx, Y - dy), (X + dx, Y + dy)), Paint.Light(Color, 0.3), Radius * 0.13);
        }
        canvas.Fill(Outline.Circle(X, Y, Radius * 0.24), Paint.Gold);
    }
}
