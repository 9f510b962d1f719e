using System.Numerics;

namespace Varnok.Engine;

/// <summary>Cuts an outline into triangles, corner by corner.</summary>
internal static class Ears
{
    /// <summary>The outline runs against the clock and does not cross itself.</summary>
    public static List<(int A, int B, int C)> Cut(Vector2[] points)
    {
        var left = Enumerable.Range(0, points.Length).ToList();
        var found = new List<(int, int, int)>();
        while (left.Count > 3)
        {
            var ear = -1;
            for (var i = 0; i < left.Count && ear < 0; i++)
                if (IsEar(points, left, i)) ear = i;
            // An outline that crosses itself has none; what is left of it stays open.
            if (ear < 0) return found;
            found.Add((left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]));
            left.RemoveAt(ear);
        }

        found.Add((left[0], left[1], left[2]));
        return found;
    }

    private static bool IsEar(Vector2[] points, List<int> left, int at)
    {
        var (a, b, c) = (points[left[(at + left.Count - 1) % left.Count]], points[left[at]], points[left[(at + 1) % left.Count]]);
        if (Side(a, b, c) <= 1e-7f) return false;
        foreach (var other in left)
        {
            var point = points[other];
            if (point == a || point == b || point == c) continue;
            if (Side(a, b, point) >= 0 && Side(b, c, point) >= 0 && Side(c, a, point) >= 0) return false;
        }

        return true;
    }

    private static float Side(Vector2 a, Vector2 b, Vector2 point) => ((b.X - a.X) * (point.Y - a.Y)) - ((b.Y - a.Y) * (point.X - a.X));
}
