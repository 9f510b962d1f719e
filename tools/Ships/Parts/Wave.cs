/*
 * Paints the water as one closed shape between two x positions, then lays white lines and three
 * foam circles on it; Ship.Draw calls it after the parts, so it lies over them.
 */
using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>The curl of water that carries a ship, with foam at its bow.</summary>
public sealed record Wave(double From, double To) : IPart
{
    public void Draw(Canvas canvas)
    {
        double a = From, b = To, third = (b - a) / 3;
        string N(double v) => Outline.N(v);
        // The crest stays open because it serves twice, as the top edge of the water and alone as
        // a white line. From 0 to 120 it passes 40 and 80 and ends at 112.
        string crest = $"M{N(a)} 171Q{N(a + third * 0.5)} 161 {N(a + third)} 168T{N(a + 2 * third)} 168Q{N(b - third * 0.45)} 174 {N(b - 8)} 160";
        string water = crest + $"Q{N(b + 4)} 163 {N(b)} 173C{N(b - 3)} 187 {N(b - third * 0.8)} 193 {N((a + b) / 2)} 193C{N(a + third * 0.8)} 193 {N(a + 3)} 187 {N(a)} 171Z";
        canvas.Flow(water, "#5CCBEC", "#1E8FCB");
        canvas.Line($"M{N(a + third * 0.7)} 181Q{N(a + third)} 177 {N(a + third * 1.4)} 181M{N(a + third * 1.8)} 183Q{N(a + third * 2.1)} 179 {N(a + third * 2.4)} 182", Paint.White, 3, 0.55);
        canvas.Line(crest, Paint.White, 5);
        canvas.Fill(Outline.Circle(b - 6, 163, 5.5), Paint.White);
        canvas.Fill(Outline.Circle(b + 0.5, 168, 3.8), Paint.White);
        canvas.Fill(Outline.Circle(b - 14, 169, 4.5), Paint.White);
    }
}
