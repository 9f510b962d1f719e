using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Turning units about the upright axis.</summary>
public static class Turning
{
    private const float Nowhere = 1e-6f;

    /// <summary>
    /// Turns part of the way (0 to 1) to a direction, of which only the level part counts. Without one, as when somebody
    /// aims at himself, the turn stays as it was.
    /// </summary>
    public static void TurnAlong(this Transform transform, Vector3 direction, float share = 1)
    {
        direction.Y = 0;
        if (!(direction.LengthSquared() > Nowhere)) return;
        transform.Rotation = Quaternion.Slerp(transform.Rotation, Angles.LookAlong(direction), Math.Clamp(share, 0, 1));
    }

    /// <summary>A way as seen by somebody who looks about: turned as he is turned about the upright axis.</summary>
    public static Vector3 Yawed(Vector3 way, Transform? viewer) =>
        viewer == null ? way : Vector3.Transform(way, Angles.FromEuler(new Vector3(0, Angles.ToEuler(viewer.Rotation).Y, 0)));
}
