using System.Numerics;

namespace Varnok.Engine;

/// <summary>An eye in the scene, which looks along its object's forward direction.</summary>
public sealed class Camera : Component
{
    /// <summary>Angle between the upper and the lower edge in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 1000;

    /// <summary>What shows where nothing stands.</summary>
    public Color Background { get; set; } = new(0.2f, 0.3f, 0.4f);

    /// <summary>From the world to the picture, for a picture that is so much wider than high.</summary>
    public Matrix4x4 ViewProjection(float aspect) =>
        Matrix4x4.CreateLookToLeftHanded(Transform.Position, Transform.Forward, Vector3.Transform(Vector3.UnitY, Transform.Rotation))
        * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * Angles.ToRadians, aspect, Near, Far);

    /// <summary>Where a point of the world is seen: 0 to 1 from the lower left corner, and its distance (below 0: behind).</summary>
    public Vector3 ToViewport(Vector3 world)
    {
        var size = World.Renderer.Size;
        var seen = Vector4.Transform(new Vector4(world, 1), ViewProjection(size.X / size.Y));
        var by = MathF.Abs(seen.W) < 1e-6f ? 1e-6f : seen.W;
        return new Vector3(0.5f + (seen.X / by / 2), 0.5f + (seen.Y / by / 2), seen.W);
    }

    /// <summary>The same in pixels of the window.</summary>
    public Vector3 ToPixels(Vector3 world) => ToViewport(world) * new Vector3(World.Renderer.Size, 1);

    /// <summary>What lies behind a pixel of the window: the line's point on the near plane, and its way to the far one.</summary>
    public (Vector3 Start, Vector3 Way) LineThrough(Vector2 pixel)
    {
        var size = World.Renderer.Size;
        if (!Matrix4x4.Invert(ViewProjection(size.X / size.Y), out var back)) return default;
        var at = (pixel / size * 2) - Vector2.One;
        var near = Vector4.Transform(new Vector4(at, 0, 1), back);
        var far = Vector4.Transform(new Vector4(at, 1, 1), back);
        var start = near.AsVector3() / near.W;
        return (start, (far.AsVector3() / far.W) - start);
    }

    protected internal override void OnEnable() => World.Stage.Add(this);

    protected internal override void OnDisable() => World.Stage.Remove(this);
}
