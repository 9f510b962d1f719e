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

    protected internal override void OnEnable() => World.Stage.Add(this);

    protected internal override void OnDisable() => World.Stage.Remove(this);
}
