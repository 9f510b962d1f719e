/*
 * Makes parts for the head, the back and the space around a creature. A method takes colours and
 * sizes and returns a delegate; the shape is worked out when that is called with a canvas and a
 * body. Shapes that repeat, such as spikes or petals, are joined into one path and drawn with a
 * single call. Whether a part lies before or behind the body is up to the list it is put in.
 */
using Varnok.Ships.Drawing;
using static Varnok.Creatures.Parts.Limbs;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Parts;

/// <summary>What a creature wears on its head or back.</summary>
public static class Crowns
{
    private const double Ink = 4.5;

    /// <summary>Spikes, petals or flames that stand round the upper part of the body; put it behind.</summary>
    public static Part Crest(string color, int count, double length, double width = 24, double spread = 150, bool round = false) => (canvas, body) =>
    {
        var path = "";
        for (var i = 0; i < count; i++)
        {
            // Measured from straight up and spread evenly to both sides: 5 over 150 degrees give
            // -75, -37.5, 0, 37.5 and 75. A single spike stands upright, which also avoids
            // dividing by count - 1 when that is zero.
            var angle = Math.PI / 180 * (count == 1 ? 0 : (spread * i / (count - 1)) - (spread / 2));
            var (sin, cos) = Math.SinCos(angle);
            // Along leads outwards from the ellipse of the body's measures, aside runs across the
            // spike. The feet have a negative along and lie inside that ellipse, where a body
            // drawn later hides them.
            double X(double along, double aside) => At((sin * (body.Width + along)) + (cos * aside));
            double Y(double along, double aside) => body.Y - (cos * (body.Height + along)) + (sin * aside);
            // Spikes get shorter towards the sides: full length at the top, three quarters at 90
            // degrees, so 26 becomes 19.5.
            var (half, reach) = (width / 2, length * (1 - (0.25 * Math.Abs(Math.Sin(angle)))));
            path += round
                ? Smooth((X(-14, -half * 0.7), Y(-14, -half * 0.7)), (X(reach * 0.6, -half), Y(reach * 0.6, -half)), (X(reach, 0), Y(reach, 0)), (X(reach * 0.6, half), Y(reach * 0.6, half)), (X(-14, half * 0.7), Y(-14, half * 0.7)))
                : Closed((X(-12, -half), Y(-12, -half)), (X(reach, 0), Y(reach, 0)), (X(-12, half), Y(-12, half)));
        }

        canvas.Body(path, color, Ink);
    };

    /// <summary>A tuft: three drops in the middle.</summary>
    public static Part Tuft(string color, double length) => (canvas, body) =>
    {
        // The start lies below the top, and the feet 2 lower still, so a tuft put behind leaves no
        // gap above the body.
        var y = body.Top + 6;
        canvas.Body(Smooth((At(-16), y + 2), (At(-22), y - (length * 0.66)), (At(-6), y - (length * 0.5)), (At(2), y - length), (At(9), y - (length * 0.5)), (At(24), y - (length * 0.6)), (At(16), y + 2)), color, Ink);
    };

    /// <summary>A sprout with leaves.</summary>
    public static Part Sprout(string color, double size, bool flower = false) => (canvas, body) =>
    {
        var y = body.Top + 4;
        // The wide dark line under the narrow green one leaves an edge of 3 on either side.
        canvas.Line($"M100 {N(y)}V{N(y - (size * 0.6))}", Paint.Ink, 10);
        canvas.Line($"M100 {N(y)}V{N(y - (size * 0.6))}", Paint.Forest, 4);
        if (flower)
        {
            var petals = "";
            // Petals stand 72 degrees apart, the first straight up. With size 46 their centres are
            // 16.56 from the middle of the flower and their radius is 11.5, so neighbours overlap.
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = Math.SinCos(Math.PI * 2 * i / 5);
                petals += Circle(At(sin * size * 0.36), y - (size * 0.72) - (cos * size * 0.36), size * 0.25);
            }

            canvas.Body(petals, color, 4);
            // Comes after the petals to cover the place where they meet; the return then keeps the
            // leaves off a flower.
            canvas.Body(Circle(100, y - (size * 0.72), size * 0.2), Paint.Gold, 3.5);
            return;
        }

        // The leaves begin at half the size, below the end of the stem at 0.6, and so stay joined
        // to it.
        canvas.Body(Pair(side => Smooth((100, y - (size * 0.5)), (At(side * size * 0.5), y - size), (At(side * size * 0.95), y - (size * 0.8)), (At(side * size * 0.55), y - (size * 0.4)))), color, 4);
    };

    /// <summary>The hat of a mushroom, over the upper part of the body.</summary>
    public static Part Cap(string color, string spots, double reach = 1.3, double height = 54) => (canvas, body) =>
    {
        // Here y is the brim, 0.46 of Height below Top: a body of 42 by 44 with its top at 92 and
        // a reach of 1.35 gets a brim at 112.24 that extends 56.7 to either side.
        var (w, y) = (body.Width * reach, body.Top + (body.Height * 0.46));
        var path = Smooth((At(-w), y - 2), (At(-w * 0.72), y - (height * 0.74)), (100, y - height), (At(w * 0.72), y - (height * 0.74)), (At(w), y - 2), (100, y + 9));
        canvas.Body(path, color, 5, () =>
        {
            // The places follow the cap's width and height, but the radii are fixed, so spots look
            // larger on a small cap.
            canvas.Fill(Ellipse(At(-w * 0.45), y - (height * 0.42), 12, 9) + Ellipse(At(w * 0.16), y - (height * 0.66), 14, 10) + Ellipse(At(w * 0.66), y - (height * 0.26), 9, 7), spots);
        });
    };

    /// <summary>A snail's house, behind the body to the left.</summary>
    public static Part Shell(string color, double r, double x = -34, double lift = 20) => (canvas, body) =>
    {
        var (cx, cy) = (At(x), body.Y - lift);
        canvas.Body(Circle(cx, cy, r), color, 5);
        // Two relative arcs wind inwards. Counted in r from the centre, they run from (0.7, 0.3)
        // to (0.4, -0.56) and on to (-0.1, 0), while the radius of the arc falls from 0.7 to 0.42.
        canvas.Line($"M{N(cx + (r * 0.7))} {N(cy + (r * 0.3))}a{N(r * 0.7)} {N(r * 0.7)} 0 1 1 {N(-r * 0.3)} {N(-r * 0.86)}a{N(r * 0.42)} {N(r * 0.42)} 0 1 1 {N(-r * 0.5)} {N(r * 0.56)}", Paint.Shade(color, 0.35), 5);
    };

    /// <summary>Crystals that grow from the top.</summary>
    public static Part Crystals(string color, int count, double length, double width = 20, double spread = 100) => (canvas, body) =>
    {
        var (path, lines) = ("", "");
        for (var i = 0; i < count; i++)
        {
            var angle = count == 1 ? 0 : (spread * i / (count - 1)) - (spread / 2);
            var (sin, cos) = Math.SinCos(angle * Math.PI / 180);
            // The foot is a point within the ellipse of the body's measures, and the crystal is
            // built outwards from there.
            var (bx, by) = (At(sin * body.Width * 0.9), body.Y - (cos * body.Height * 0.88));
            // Indices as odd or even as the middle one get the full length: of 3 crystals only the
            // middle is long, of 5 the first, third and last.
            var reach = length * (i % 2 == count / 2 % 2 ? 1 : 0.68);
            double X(double along, double aside) => bx + (sin * along) + (cos * aside);
            double Y(double along, double aside) => by - (cos * along) + (sin * aside);
            var half = width / 2;
            path += Closed((X(-6, -half), Y(-6, -half)), (X(reach * 0.7, -half), Y(reach * 0.7, -half)), (X(reach, 0), Y(reach, 0)), (X(reach * 0.7, half), Y(reach * 0.7, half)), (X(-6, half), Y(-6, half)));
            // The gleam ends at 0.8 of the length, short of the tip, and is collected so that it
            // can be drawn over the finished crystals.
            lines += $"M{N(X(2, 0))} {N(Y(2, 0))}L{N(X(reach * 0.8, 0))} {N(Y(reach * 0.8, 0))}";
        }

        canvas.Body(path, color, Ink);
        canvas.Line(lines, Paint.White, 3, 0.7);
    };

    /// <summary>A ring round the body. Its rear half belongs behind, its front half before the body.</summary>
    public static Part Ring(string color, double reach, bool isFront) => (canvas, body) =>
    {
        var (rx, ry, y) = (body.Width * reach, body.Height * 0.3, body.Y + (body.Height * 0.3));
        // On the way from the left end to the right one, sweep flag 1 leads over the upper half,
        // which is the rear, and 0 through the lower one. With equal reach both halves share their
        // ends.
        canvas.Pole($"M{N(At(-rx))} {N(y)}A{N(rx)} {N(ry)} 0 0 {(isFront ? 0 : 1)} {N(At(rx))} {N(y)}", color, 9, 4);
    };

    /// <summary>A halo that floats above.</summary>
    public static Part Halo(string color, double width) => (canvas, body) =>
        canvas.Pole(Ellipse(100, body.Top - 16, width, width * 0.3), color, 7, 3.5);

    /// <summary>Stars or sparks beside the creature.</summary>
    public static Part Sparks(string color, double size, params (double X, double Y)[] places) => (canvas, _) =>
    {
        // Places are coordinates of the picture, so the body plays no part in them.
        canvas.Body(string.Concat(places.Select(place => Star(place.X, place.Y, size))), color, 3.5);
    };
}
