using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lines along which cameras look.</summary>
public static class CameraRays
{
    /// <summary>The aim of a view that goes on, beyond what stands nearer than somebody whom the camera follows.</summary>
    private const float BeyondPivot = 1.25f;

    /// <summary>What lies behind a pixel, from the camera on: what an orthographic view shows behind its camera does not count.</summary>
    public static Ray RayThrough(this Camera camera, Vector2 pixel)
    {
        var (start, way) = camera.LineThrough(pixel);
        var direction = Vector3.Normalize(way);
        var forward = camera.Transform.Forward;
        var ahead = Vector3.Dot(direction, forward);
        var gap = Vector3.Dot(camera.Transform.Position - start, forward);
        return new Ray(ahead > 0.01f ? start + (direction * (gap / ahead)) : start, direction);
    }

    /// <summary>Straight ahead from a camera that hangs behind somebody, beginning a little beyond him.</summary>
    public static Ray AimRay(this Transform camera) =>
        new(camera.Position - (camera.Forward * (camera.LocalPosition.Z * camera.WorldScale.Z * BeyondPivot)), camera.Forward);
}
