using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lines along which cameras look.</summary>
public static class CameraRays
{
    /// <summary>The aim of a view that goes on, beyond what stands nearer than somebody whom the camera follows.</summary>
    private const float BeyondPivot = 1.25f;

    // What is lower or narrower than this hides nobody for long.
    private const float ManHeight = 2;
    private const float ManWidth = 1.1f;

    /// <summary>Whether something is higher and wider than a man. A view looks through everything else.</summary>
    public static bool IsWall(this Collider thing)
    {
        if (thing.Object.Layer == thing.World.Layers.Index("Terrain")) return true;
        var size = thing.Bounds.Size;
        return size.Y > ManHeight && MathF.Max(size.X, size.Z) > ManWidth;
    }

    /// <summary>What is seen of a thing; it may have several forms below that. Null for the ground and for what nobody sees.</summary>
    public static StageBody? Seen(this Collider thing) =>
        thing.Object.Layer == thing.World.Layers.Index("Terrain") ? null : thing.GetComponent<StageBody>() ?? thing.Object.Parent?.GetComponent<StageBody>();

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
