using System.Globalization;
using System.Text;

namespace Varnok.Ships.Drawing;

/// <summary>Builds the path data of the shapes that ships are made of.</summary>
public static class Outline
{
    /// <summary>A closed shape whose edges are straight or bent by their corner's bulge.</summary>
    public static string Closed(params ReadOnlySpan<Corner> corners) => Edges(corners, corners.Length) + "Z";

    /// <summary>The same edges, left open after the last corner.</summary>
    public static string Open(params ReadOnlySpan<Corner> corners) => Edges(corners, corners.Length - 1);

    /// <summary>A closed shape that runs softly through all points: necks, wings, clouds.</summary>
    public static string Smooth(params ReadOnlySpan<Corner> points)
    {
        int n = points.Length;
        var path = new StringBuilder($"M{At(points[0].X, points[0].Y)}");
        for (int i = 0; i < n; i++)
        {
            Corner before = points[(i + n - 1) % n], from = points[i], to = points[(i + 1) % n], after = points[(i + 2) % n];
            path.Append('C').Append(At(from.X + (to.X - before.X) / 6, from.Y + (to.Y - before.Y) / 6))
                .Append(' ').Append(At(to.X - (after.X - from.X) / 6, to.Y - (after.Y - from.Y) / 6))
                .Append(' ').Append(At(to.X, to.Y));
        }
        return path.Append('Z').ToString();
    }

    public static string Circle(double x, double y, double r) => Ellipse(x, y, r, r);

    public static string Ellipse(double x, double y, double rx, double ry) =>
        $"M{At(x - rx, y)}a{At(rx, ry)} 0 1 1 {At(2 * rx, 0)}a{At(rx, ry)} 0 1 1 {At(-2 * rx, 0)}Z";

    /// <summary>A box with round corners, given by its upper left corner.</summary>
    public static string Box(double x, double y, double width, double height, double r = 0)
    {
        r = Math.Min(r, Math.Min(width, height) / 2);
        if (r <= 0)
        {
            return $"M{At(x, y)}h{N(width)}v{N(height)}h{N(-width)}Z";
        }
        string arc = $"a{At(r, r)} 0 0 1 ";
        return $"M{At(x + r, y)}h{N(width - 2 * r)}{arc}{At(r, r)}v{N(height - 2 * r)}{arc}{At(-r, r)}"
            + $"h{N(2 * r - width)}{arc}{At(-r, -r)}v{N(2 * r - height)}{arc}{At(r, -r)}Z";
    }

    /// <summary>A star with the given number of points; the inner radius is a share of the outer one.</summary>
    public static string Star(double x, double y, double r, int points = 5, double inner = 0.48)
    {
        var corners = new Corner[points * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            double angle = Math.PI * i / points - Math.PI / 2;
            double reach = i % 2 == 0 ? r : r * inner;
            corners[i] = (x + reach * Math.Cos(angle), y + reach * Math.Sin(angle));
        }
        return Closed(corners);
    }

    /// <summary>A number as short as the pictures need it.</summary>
    public static string N(double value) =>
        (Math.Round(value, 1) + 0.0).ToString("0.#", CultureInfo.InvariantCulture) is var s && s == "-0" ? "0" : s;

    private static string At(double x, double y) => $"{N(x)} {N(y)}";

    private static string Edges(ReadOnlySpan<Corner> corners, int count)
    {
        var path = new StringBuilder($"M{At(corners[0].X, corners[0].Y)}");
        for (int i = 0; i < count; i++)
        {
            Corner from = corners[i], to = corners[(i + 1) % corners.Length];
            if (from.Bulge == 0)
            {
                path.Append('L').Append(At(to.X, to.Y));
                continue;
            }
            double dx = to.X - from.X, dy = to.Y - from.Y, length = Math.Sqrt(dx * dx + dy * dy);
            // A quadratic curve passes half way to its control point, hence the factor 2.
            double bend = 2 * from.Bulge / length;
            path.Append('Q').Append(At((from.X + to.X) / 2 + dy * bend, (from.Y + to.Y) / 2 - dx * bend))
                .Append(' ').Append(At(to.X, to.Y));
        }
        return path.ToString();
    }
}
