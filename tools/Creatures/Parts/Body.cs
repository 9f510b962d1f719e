/*
 * Builds the outline of a body and keeps the measures by which parts find their place. Width and
 * Height are measured from the centre, and y grows downwards. Pear, Bulb, Drop, Cushion and Bell
 * state just the right half in fractions of these, from top to bottom, and Soft adds the left.
 */
using Varnok.Ships.Drawing;

namespace Varnok.Creatures.Parts;

/// <summary>The shape of a body. It stands on the middle line of the picture; parts are placed by its measures.</summary>
public sealed record Body(string Outline, double Width, double Height, double Y)
{
    public const double Middle = 100;

    public double Top => Y - Height;
    public double Bottom => Y + Height;

    public static Body Round(double width, double height, double y) => new(Ships.Drawing.Outline.Ellipse(Middle, y, width, height), width, height, y);

    /// <summary>Narrow above and heavy below.</summary>
    public static Body Pear(double w, double h, double y, double head = 0.62) => Soft(w, h, y,
        (0, -1), (head, -0.72), (head + 0.1, -0.2), (1, 0.42), (0.66, 0.94), (0, 1));

    /// <summary>A large head on a small body.</summary>
    public static Body Bulb(double w, double h, double y) => Soft(w, h, y,
        (0, -1), (0.74, -0.8), (1, -0.25), (0.66, 0.3), (0.56, 0.8), (0, 1));

    /// <summary>
    /// The first point, at -1.05, stands a little above Top: with h 46 and y 118 it lies at 69.7,
    /// while Top is 72.
    /// </summary>
    public static Body Drop(double w, double h, double y) => Soft(w, h, y,
        (0, -1.05), (0.3, -0.55), (0.82, -0.05), (0.96, 0.5), (0.52, 0.95), (0, 1));

    /// <summary>Soft corners, as of a cushion.</summary>
    public static Body Cushion(double w, double h, double y) => Soft(w, h, y,
        (0, -0.93), (0.8, -0.92), (0.97, 0), (0.84, 0.92), (0, 0.97));

    /// <summary>Waves below, as of a jellyfish or a ghost.</summary>
    public static Body Bell(double w, double h, double y) => Soft(w, h, y,
        (0, -1), (0.7, -0.78), (0.98, -0.05), (1, 0.72), (0.78, 1), (0.52, 0.72), (0.26, 1), (0, 0.74));

    /// <summary>Heaps of a cloud.</summary>
    public static Body Cloud(double w, double h, double y)
    {
        double X(double x) => Middle + (x * w);
        double Z(double z) => y + (z * h);
        return new(Ships.Drawing.Outline.Closed(
            (X(-0.7), Z(0.85), w * 0.26), (X(-0.84), Z(0), w * 0.24), (X(-0.36), Z(-0.74), w * 0.24), (X(0.36), Z(-0.74), w * 0.24), (X(0.84), Z(0), w * 0.26), (X(0.7), Z(0.85), w * 0.07)), w, h, y);
    }

    /// <summary>
    /// The tips lie at r and the notches at 0.74 of it, so parts are placed by a measure between
    /// them: r 56 gives notches at 41.44 and a Width of 48.16.
    /// </summary>
    public static Body Star(double r, double y, int points = 5) =>
        Soft(Ships.Drawing.Outline.Smooth(Ring(r, y, points)), r * 0.86, r * 0.86, y);

    private static Body Soft(string outline, double w, double h, double y) => new(outline, w, h, y);

    private static Body Soft(double w, double h, double y, params (double X, double Y)[] half)
    {
        var points = new List<Corner>();
        foreach (var (px, py) in half) points.Add((Middle + (px * w), y + (py * h)));
        // Goes back up on the left. Points on the middle line are left out, as the list has them
        // already; the 6 points of Pear become 10.
        foreach (var (px, py) in half.Reverse())
            if (px > 0) points.Add((Middle - (px * w), y + (py * h)));
        return new(Ships.Drawing.Outline.Smooth(points.ToArray()), w, h, y);
    }

    private static Corner[] Ring(double r, double y, int points)
    {
        var corners = new Corner[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            // Taking off a quarter turn puts the first corner straight up; with 5 points the 10
            // corners stand 36 degrees apart.
            var (sin, cos) = Math.SinCos((Math.PI * i / points) - (Math.PI / 2));
            var reach = i % 2 == 0 ? r : r * 0.74;
            corners[i] = (Middle + (reach * cos), y + (reach * sin));
        }

        return corners;
    }
}
