/*
 * Builds patterns for a body's surface as Part functions, placed by shares of its width and height
 * so that they follow its size. The width counts from the middle to one side, as Bands shows by
 * running from -Width over twice that length. Nothing here cuts a shape to the body: Hood spans 0
 * to 200, so these parts count on being run where drawing is clipped.
 */
using Varnok.Ships.Drawing;
using static Varnok.Creatures.Parts.Limbs;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Parts;

/// <summary>Paint on a body. It never leaves it.</summary>
public static class Skins
{
    /// <summary>
    /// The centre lies 0.7 of the radius above the bottom, so 0.3 hangs below it: a radius of 30
    /// reaches 9 too far.
    /// </summary>
    public static Part Belly(string color, double width = 0.62, double height = 0.5) => (canvas, body) =>
        canvas.Fill(Ellipse(100, body.Bottom - (body.Height * height * 0.7), body.Width * width, body.Height * height), color, 0.9);

    public static Part Spots(string color, double size = 9) => (canvas, body) =>
    {
        var (w, h) = (body.Width, body.Height);
        // The spots keep at least half the width away from the middle, which leaves room for the
        // face.
        canvas.Fill(Circle(At(-w * 0.72), body.Y + (h * 0.32), size) + Circle(At(w * 0.68), body.Y - (h * 0.45), size * 0.9) + Circle(At(w * 0.74), body.Y + (h * 0.42), size * 0.7) + Circle(At(-w * 0.5), body.Y - (h * 0.7), size * 0.8), color, 0.85);
    };

    /// <summary>Bands across the lower half.</summary>
    public static Part Bands(string color, int count = 3, double width = 7) => (canvas, body) =>
    {
        for (var i = 0; i < count; i++)
        {
            // Counts from the bottom up: 0.2, 0.46 and 0.72 of the height for three bands. A count
            // of 0 draws none.
            var y = body.Bottom - (body.Height * (0.2 + (i * 0.26)));
            canvas.Line($"M{N(At(-body.Width))} {N(y - 6)}q{N(body.Width)} 16 {N(body.Width * 2)} 0", color, width, 0.85);
        }
    };

    /// <summary>Another colour from above to the middle of the face.</summary>
    public static Part Hood(string color, double share = 0.42) => (canvas, body) =>
        canvas.Fill($"M0 0H200V{N(body.Top + (body.Height * share * 2))}Q100 {N(body.Top + (body.Height * share))} 0 {N(body.Top + (body.Height * share * 2))}Z", color);

    /// <summary>Glowing cracks.</summary>
    public static Part Cracks(string color) => (canvas, body) =>
    {
        var (w, h) = (body.Width, body.Height);
        // Three cracks in one path, two from the sides and one from the top. The steps are shares
        // too, so the zigzags stretch with the body.
        canvas.Line($"M{N(At(-w))} {N(body.Y + (h * 0.5))}l{N(w * 0.35)} {N(-h * 0.1)} {N(w * 0.12)} {N(h * 0.26)} {N(w * 0.3)} {N(h * 0.02)}M{N(At(w))} {N(body.Y + (h * 0.3))}l{N(-w * 0.26)} {N(h * 0.12)} {N(-w * 0.06)} {N(h * 0.3)}M{N(At(w * 0.5))} {N(body.Top)}l{N(-w * 0.06)} {N(h * 0.3)}", color, 5);
    };

    /// <summary>Small stars on the skin.</summary>
    public static Part Night(string color) => (canvas, body) =>
    {
        var (w, h) = (body.Width, body.Height);
        // Positions follow the body, but the star and dot sizes are fixed.
        canvas.Fill(Star(At(-w * 0.66), body.Y + (h * 0.42), 8) + Star(At(w * 0.6), body.Y - (h * 0.52), 9) + Star(At(w * 0.55), body.Y + (h * 0.56), 6) + Circle(At(-w * 0.3), body.Y - (h * 0.72), 3) + Circle(At(-w * 0.2), body.Y + (h * 0.76), 3.5) + Circle(At(w * 0.82), body.Y, 3), color);
    };
}
