using System.Numerics;

namespace Varnok.Engine;

/// <summary>What the sun sees of the part of the world in which shadows are drawn: around the ground that a camera looks at.</summary>
internal static class SunView
{
    private const float Farthest = 60;

    /// <summary>Casters this far outside still throw their shadow in.</summary>
    private const float Margin = 40;

    /// <summary>From the world to the sun's picture, and how wide a pixel of it is in the world.</summary>
    public static (Matrix4x4 ToShadow, float Radius) Of(Camera camera, Vector3 toSun, float aspect, int pixels)
    {
        var (middle, radius) = Around(camera, aspect);
        // Steps in size and place keep the shadows' edges still while the camera moves.
        radius = MathF.Pow(1.2f, MathF.Ceiling(MathF.Log(radius, 1.2f)));
        var turn = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, -toSun, MathF.Abs(toSun.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY);
        var pixel = radius * 2 / pixels;
        var seen = Vector3.Transform(middle, turn);
        var place = new Vector3(MathF.Floor(seen.X / pixel) * pixel, MathF.Floor(seen.Y / pixel) * pixel, seen.Z);
        var depth = radius + Margin;
        return (turn * Matrix4x4.CreateTranslation(-place) * Matrix4x4.CreateOrthographicOffCenterLeftHanded(-radius, radius, -radius, radius, -depth, depth), radius);
    }

    /// <summary>A ball around what the camera sees up to the ground or to where shadows end.</summary>
    private static (Vector3 Middle, float Radius) Around(Camera camera, float aspect)
    {
        var eye = camera.Transform.Position;
        var farthest = MathF.Min(camera.Far, MathF.Max(Farthest, eye.Y * 2.5f));
        if (!Matrix4x4.Invert(camera.ViewProjection(aspect), out var back)) return (eye, Farthest);
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)])
        {
            var near = Vector4.Transform(new Vector4(corner, 0, 1), back);
            var far = Vector4.Transform(new Vector4(corner, 1, 1), back);
            var start = near.AsVector3() / near.W;
            var way = Vector3.Normalize((far.AsVector3() / far.W) - start);
            var length = way.Y < -0.001f ? Math.Clamp(-start.Y / way.Y, 0, farthest) : farthest;
            var end = start + (way * length);
            low = Vector3.Min(low, Vector3.Min(start, end));
            high = Vector3.Max(high, Vector3.Max(start, end));
        }

        // What is above the ground's people and roofs needs no shadow.
        high.Y = MathF.Min(high.Y, MathF.Max(low.Y + 12, 12));
        low = Vector3.Min(low, high);
        return ((low + high) / 2, MathF.Max(4, (high - low).Length() / 2));
    }
}
