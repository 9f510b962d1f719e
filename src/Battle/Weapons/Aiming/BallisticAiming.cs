using System.Numerics;

namespace Varnok.WEAPONS;

/// <summary>The arcs of things that are thrown.</summary>
public static class BallisticAiming
{
    public const float g = 9.8f;

    /// <summary>A target just within reach is not lost to rounding.</summary>
    private const float Edge = 1e-4f;

    /// <summary>
    /// Fills the points of the arc from the cannon to the target, or as far as the cannon reaches. Angles are in radians.
    /// </summary>
    public static Vector3[] GetBallisticTarget(Vector3 turret, Vector3 cannonForward, Vector3 cannon, Vector3 target, float maxDistance, float maxAngle, float minAngle, int countPoint, Vector3[] points)
    {
        if (!(maxDistance > 0))
        {
            Array.Fill(points, cannon, 0, countPoint);
            return points;
        }

        var way = target - cannon;
        var length = new Vector2(way.X, way.Z).Length();
        var aside = length > 0 ? new Vector3(way.X, 0, way.Z) / length : default;
        if (length == 0 || length < Vector3.Distance(cannon, turret)) aside = cannonForward with { Y = 0 };

        // The speed whose shot at 45 degrees comes down at the greatest distance.
        var speed = MathF.Sqrt(g * maxDistance);
        length = MathF.Max(length, MathF.Abs(speed * MathF.Sin(2 * minAngle) / g));
        var angle = GetAngle(length, way.Y, speed, minAngle, maxAngle);
        if (length > maxDistance) (length, angle) = (maxDistance, MathF.PI / 4);

        var (tangent, cosine) = (MathF.Tan(angle), MathF.Cos(angle));
        points[0] = cannon;
        for (var i = 1; i < countPoint; i++)
        {
            var x = length * i / (countPoint - 1);
            var y = (x * tangent) - (g * x * x / (2 * speed * speed * cosine * cosine));
            points[i] = cannon + (aside * x) + new Vector3(0, y, 0);
        }

        return points;
    }

    /// <summary>The angle at which a shot comes down there: the steep one where it is allowed, 0 where nothing reaches.</summary>
    public static float GetAngle(float length, float height, float speed, float minAngle, float maxAngle)
    {
        var a = g * length * length;
        var b = 2 * speed * speed * length;
        var disc = (b * b) - (4 * a * (a + (2 * speed * speed * height)));
        if (MathF.Abs(disc) < Edge * b * b) disc = 0;
        if (disc < 0 || a == 0) return MathF.Max(0, minAngle);
        var root = MathF.Sqrt(disc);
        var angle = MathF.Atan((b + root) / (2 * a));
        if (angle > maxAngle) angle = MathF.Atan((b - root) / (2 * a));
        return MathF.Max(angle, minAngle);
    }
}
