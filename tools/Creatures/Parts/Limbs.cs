/*
 * Builds the limbs of a creature as Part functions. A method here draws nothing itself: it
 * captures colours and sizes, and the work happens when the returned function gets a canvas and a
 * body, whose measures place the limb. Offsets count from the middle of the body and pass through
 * At, while y grows downwards, so subtracting a length goes up. Paired limbs are described once
 * and doubled by Pair or Both into a single path. Roots lie inside the body's measures, so limbs
 * are meant to overlap it.
 */
using Varnok.Ships.Drawing;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Parts;

/// <summary>What grows out of a body, mostly on both sides. Sizes are in the units of the picture.</summary>
public static class Limbs
{
    private const double Ink = 4.5;

    /// <summary>Pointed ears that lean outwards.</summary>
    public static Part Ears(string color, double length, double width = 26, double lean = 14, string? inner = null) => (canvas, body) =>
    {
        var (x, y) = (body.Width * 0.58, body.Top + (body.Height * 0.3));
        // The two foot corners lie 0.6 of the width inwards and 0.5 outwards from x; the tip goes
        // out by lean and up by length.
        Both(canvas, color, (-x + (width * 0.6), y - 4), (-x - lean, y - length, 0), (-x - (width * 0.5), y + 12));
        // The 0 picks the overload with an outline width and means no outline. Smaller shares of
        // the same measures keep this patch inside the ear, and it has to come second to be seen.
        if (inner != null) Both(canvas, inner, 0, (-x + (width * 0.25), y - 4), (-x - (lean * 0.85), y - (length * 0.7)), (-x - (width * 0.25), y + 4));
    };

    /// <summary>Long soft ears; a negative lift lets them hang.</summary>
    public static Part SoftEars(string color, double length, double lift = 1, double width = 13) => (canvas, body) =>
    {
        var (x, y) = (body.Width * 0.5, body.Top + (body.Height * 0.25));
        // A negative lift puts the end below the root: length 50 and lift -0.8 end 40 lower.
        var end = y - (length * lift);
        // Hanging ears, and those with lift 0, swing out further: length 50 gives 31 instead of
        // 11.
        var far = x + (lift > 0 ? length * 0.22 : length * 0.62);
        // The corners run up the inner edge, round the end and back along the outer edge.
        // Multiplying the whole offset by side mirrors them.
        canvas.Body(Pair(side => Smooth((At(side * (x - width)), y), (At(side * (far - width)), (y + end) / 2), (At(side * far), end), (At(side * (far + width)), (y + end) / 2), (At(side * (x + width)), y + 6))), color, Ink);
    };

    /// <summary>Horns that bend inwards at the tip.</summary>
    public static Part Horns(string color, double length, double place = 0.45, double width = 17, double bend = 16) => (canvas, body) =>
    {
        // A place above 0.6 sets the horn far out, so its root drops from 0.16 to 0.42 of the
        // height below the top.
        var (x, y) = (body.Width * place, body.Top + (body.Height * (place > 0.6 ? 0.42 : 0.16)));
        // The tip stands bend - 8 further out than x, which is 8 by default. The first two corners
        // carry bulges of opposite sign.
        Both(canvas, color, (-x + (width * 0.5), y, -length * 0.08), (-x - bend + 8, y - length, length * 0.22), (-x - (width * 0.6), y + 8));
    };

    /// <summary>One horn in the middle.</summary>
    public static Part Horn(string color, double length, double width = 20) => (canvas, body) =>
    {
        var y = body.Top + 8;
        canvas.Body(Closed((At(-width / 2), y), (At(3), y - length), (At(width / 2), y)), color, Ink);
        // The groove has to fit the narrowing horn. With width 20 it starts at -6, where the left
        // edge has come in to -6.1, and ends at 6.4.
        canvas.Line($"M{N(At(-width * 0.3))} {N(y - (length * 0.3))}l{N(width * 0.62)} -5", Paint.Shade(color, 0.3), 3);
    };

    /// <summary>Feelers with a ball at the end.</summary>
    public static Part Feelers(string color, string tip, double length, double spread = 26, double ball = 8) => (canvas, body) =>
    {
        var y = body.Top + 8;
        canvas.Pole(Pair(side => $"M{N(At(side * 12))} {N(y)}Q{N(At(side * 14))} {N(y - (length * 0.7))} {N(At(side * spread))} {N(y - length)}"), color, 4, 3);
        // The balls use the same end point as the stalks above and are drawn after them to hide
        // the ends; change both together.
        canvas.Body(Pair(side => Circle(At(side * spread), y - length, ball)), tip, 4);
    };

    /// <summary>A lamp that hangs before the forehead.</summary>
    public static Part Lamp(string color, double length) => (canvas, body) =>
    {
        var y = body.Top + 6;
        canvas.Line($"M100 {N(y)}Q104 {N(y - length)} {N(At(34))} {N(y - (length * 0.8))}", Paint.Ink, 8);
        // A wide pale disc first, as the glow, then the solid lamp on the same centre. The centre
        // hangs 0.18 of the length below the end of the cord, 9 for a length of 50.
        canvas.Fill(Circle(At(36), y - (length * 0.62), 19), color, 0.35);
        canvas.Body(Circle(At(36), y - (length * 0.62), 10), color, 4);
    };

    /// <summary>Fins or small arms at the sides.</summary>
    public static Part Fins(string color, double length, double lift = 0.2, double place = 0.1) => (canvas, body) =>
    {
        var (x, y) = (body.Width * 0.86, body.Y + (body.Height * place));
        // A positive lift raises the tip above the root and a negative one lowers it. The root at
        // 0.86 of the width lies inside the body's side.
        Both(canvas, color, (-x, y - 14, length * 0.1), (-x - length, y - (length * lift), length * 0.16), (-x - (length * 0.5), y + (length * 0.24), length * 0.08), (-x, y + 16));
    };

    /// <summary>Wings of feathers, raised.</summary>
    public static Part Wings(string color, double length, string? tips = null) => (canvas, body) =>
    {
        var (x, y) = (body.Width * 0.7, body.Y);
        Both(canvas, color, (-x, y - 20, length * 0.14), (-x - length, y - (length * 0.8), length * 0.1), (-x - (length * 0.86), y - (length * 0.28), length * 0.1), (-x - (length * 0.66), y + (length * 0.06), length * 0.1), (-x, y + 20));
        // Painted over the wing without an outline. Its outermost corner reaches 0.92 of the
        // length, short of the wing's own tip at 1.
        if (tips != null) Both(canvas, tips, 0, (-x - (length * 0.62), y - (length * 0.52), length * 0.02), (-x - (length * 0.92), y - (length * 0.72), length * 0.08), (-x - (length * 0.8), y - (length * 0.3)));
    };

    /// <summary>Wings of skin with sharp tips.</summary>
    public static Part BatWings(string color, double length) => (canvas, body) =>
    {
        var (x, y) = (body.Width * 0.7, body.Y - 6);
        // The negative bulges bend the edge the opposite way to those in Wings.
        Both(canvas, color, (-x, y - 16), (-x - (length * 0.5), y - (length * 0.85)), (-x - length, y - (length * 0.5), -length * 0.12), (-x - (length * 0.84), y + (length * 0.1), -length * 0.1), (-x - (length * 0.42), y + (length * 0.2), -length * 0.06), (-x, y + 22));
    };

    /// <summary>Two round wings on each side.</summary>
    public static Part FlyWings(string upper, string lower, double size) => (canvas, body) =>
    {
        var x = body.Width * 0.6;
        // The lower pair comes first so that the upper pair overlaps it where both meet the body.
        canvas.Body(Pair(side => Smooth((At(side * x), body.Y + 6), (At(side * (x + (size * 0.9))), body.Y + (size * 0.3)), (At(side * (x + (size * 0.55))), body.Y + (size * 0.85)), (At(side * x), body.Y + (size * 0.5)))), lower, Ink);
        canvas.Body(Pair(side => Smooth((At(side * x), body.Y + 8), (At(side * (x + (size * 0.3))), body.Y - (size * 0.75)), (At(side * (x + (size * 1.1))), body.Y - (size * 0.7)), (At(side * (x + size)), body.Y + 2))), upper, Ink);
        canvas.Fill(Pair(side => Circle(At(side * (x + (size * 0.72))), body.Y - (size * 0.34), size * 0.16)), Paint.White, 0.6);
    };

    /// <summary>Arms that hang from below and curl.</summary>
    public static Part Tentacles(string color, int count, double length) => (canvas, body) =>
    {
        var path = "";
        for (var i = 0; i < count; i++)
        {
            // Spreads the arms evenly from -1 to 1: three give -1, 0 and 1. A single arm is set to
            // 0, since the division by count - 1 would yield NaN.
            var share = count == 1 ? 0 : (2.0 * i / (count - 1)) - 1;
            // The two curve pieces drop 0.7 and 0.3 of the length, so an arm ends exactly length
            // below its start. Even arms curl 6 to the left and odd ones 6 to the right, on top of
            // the outward drift from share.
            path += $"M{N(At(share * body.Width * 0.66))} {N(body.Bottom - 16)}q{N(share * 6)} {N(length * 0.5)} {N(share * 14)} {N(length * 0.7)}t{N((share * 12) + (i % 2 == 0 ? -6 : 6))} {N(length * 0.3)}";
        }

        canvas.Pole(path, color, 9, 4);
    };

    public static Part Feet(string color, double size = 15) => (canvas, body) =>
    {
        canvas.Body(Pair(side => Ellipse(At(side * body.Width * 0.42), body.Bottom - 2, size, size * 0.62)), color, Ink);
    };

    /// <summary>A tail to the right, with a tip of its own.</summary>
    public static Part Tail(string color, double length, string? tip = null) => (canvas, body) =>
    {
        var (x, y) = (body.Width * 0.7, body.Bottom - 22);
        canvas.Pole($"M{N(At(x))} {N(y)}q{N(length * 0.7)} 8 {N(length)} {N(-length * 0.6)}", color, 13, 4.5);
        // The tail ends at x + length and 0.6 of the length above y. The tip's corners are set
        // around that point, so both formulas must change together.
        if (tip != null) canvas.Body(Smooth((At(x + length - 12), y - (length * 0.5)), (At(x + length + 2), y - (length * 0.6) - 24), (At(x + length + 14), y - (length * 0.5)), (At(x + length + 1), y - (length * 0.45) + 8)), tip, Ink);
    };

    /// <summary>The tail of a fish, to both sides below.</summary>
    public static Part Fluke(string color, double size) => (canvas, body) =>
        canvas.Body(Smooth((100, body.Bottom - 14), (At(-size), body.Bottom + (size * 0.5)), (At(-size * 0.3), body.Bottom + (size * 0.42)), (100, body.Bottom + (size * 0.2)), (At(size * 0.3), body.Bottom + (size * 0.42)), (At(size), body.Bottom + (size * 0.5))), color, Ink);

    /// <summary>The path of one side and that of the other: one shape takes less room than two.</summary>
    internal static string Pair(Func<int, string> side) => side(-1) + side(1);

    /// <summary>
    /// Turns an offset from the middle into an x of the picture; negative is left. Skins uses it as
    /// well.
    /// </summary>
    internal static double At(double x) => Body.Middle + x;

    /// <summary>
    /// Adds the usual outline width. A number as third argument selects the other overload instead.
    /// </summary>
    private static void Both(Canvas canvas, string color, params Corner[] left) => Both(canvas, color, Ink, left);

    /// <summary>The left one as given, measured from the middle, and its mirror.</summary>
    private static void Both(Canvas canvas, string color, double outline, params Corner[] left)
    {
        // For side -1 X stays as given, and for side 1 it is negated: a corner at -30 gives Middle
        // - 30 and Middle + 30. Bulge changes sign between the copies because mirroring reverses
        // the direction in which the corners run.
        var path = Pair(side => Closed(Array.ConvertAll(left, corner => new Corner(At(-side * corner.X), corner.Y, side * corner.Bulge))));
        if (outline > 0) canvas.Body(path, color, outline);
        else canvas.Fill(path, color);
    }
}
