/*
 * Finds how far along each piece, as shares s and t from 0 to 1, the two come nearest, and squares
 * the gap there.
 */
using System.Numerics;

namespace Varnok.Engine;

internal static class Segments
{
    /// <summary>Square of the least distance between two pieces of line; a piece without length is a point.</summary>
    public static float DistanceSquared(Vector3 from, Vector3 way, Vector3 otherFrom, Vector3 otherWay)
    {
        var between = from - otherFrom;
        float a = way.LengthSquared(), e = otherWay.LengthSquared(), f = Vector3.Dot(otherWay, between);
        float s = 0, t = 0;
        if (a > 0)
        {
            var c = Vector3.Dot(way, between);
            if (e > 0)
            {
                var b = Vector3.Dot(way, otherWay);
                var square = (a * e) - (b * b);
                // For nearly parallel pieces the divisor nears zero, so s stays 0 and t is fitted
                // to it.
                if (square > 1e-6f * a * e) s = Math.Clamp(((b * f) - (c * e)) / square, 0, 1);
                t = ((b * s) + f) / e;
                if (t is < 0 or > 1)
                {
                    t = Math.Clamp(t, 0, 1);
                    // Clamping t shifts the nearest point, so s is found anew: 0 to 2 and 3 to 5
                    // on one line give t -1.5, clamped to 0, then s 1, result 1.
                    s = Math.Clamp(((b * t) - c) / a, 0, 1);
                }
            }
            else
            {
                s = Math.Clamp(-c / a, 0, 1);
            }
        }
        else if (e > 0)
        {
            t = Math.Clamp(f / e, 0, 1);
        }

        return (between + (way * s) - (otherWay * t)).LengthSquared();
    }
}
