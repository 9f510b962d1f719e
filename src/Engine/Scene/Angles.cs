using System.Numerics;

namespace Varnok.Engine;

/// <summary>Between rotations and the degrees that people write.</summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180f;

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    /// <summary>The rotation of something flat, by degrees against the clock.</summary>
    public static Quaternion Turned(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * ToRadians / 2);
        return new Quaternion(0, 0, sin, cos);
    }

    /// <summary>Degrees about x, y, z, each in [0, 360).</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1f, 1f);
        float x = MathF.Asin(sinX), y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }

        return new Vector3(Turn(x), Turn(y), Turn(z));
    }

    /// <summary>The rotation that turns an object's front to a direction, as upright as it can be.</summary>
    public static Quaternion LookAlong(Vector3 direction)
    {
        var front = Vector3.Normalize(direction);
        var above = MathF.Abs(front.Y) > 0.9999f ? Vector3.UnitZ : Vector3.UnitY;
        var right = Vector3.Normalize(Vector3.Cross(above, front));
        var up = Vector3.Cross(front, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, front.X, front.Y, front.Z, 0, 0, 0, 0, 1));
    }

    private static float Turn(float radians)
    {
        var degrees = radians / ToRadians % 360f;
        if (degrees < 0) degrees += 360f;
        return degrees >= 360f ? 0 : degrees;
    }
}
