using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lines along which cameras look.</summary>
public static class CameraRays
{
    /// <summary>The aim of a view that goes on, beyond what stands nearer than somebody whom the camera follows.</summary>
    private const float BeyondPivot = 1.25f;

    /// <summary>What lies behind a pixel of the window.</summary>
    public static Ray RayThrough(this Camera camera, Vector2 pixel)
    {
        var (start, way) = camera.LineThrough(pixel);
        return new Ray(start, Vector3.Normalize(way));
    }

    /// <summary>Straight ahead from a camera that hangs behind somebody, beginning a little beyond him.</summary>
    public static Ray AimRay(this Transform camera) =>
        new(camera.Position - (camera.Forward * (camera.LocalPosition.Z * camera.WorldScale.Z * BeyondPivot)), camera.Forward);
}
