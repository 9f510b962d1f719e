using System.Numerics;

namespace Varnok.Engine;

public enum CameraClear
{
    /// <summary>The sky: the fog's colour at the horizon, the background's above.</summary>
    Sky,

    /// <summary>The background's colour alone.</summary>
    Color,

    /// <summary>Draws over what the cameras before show, whatever was nearer there.</summary>
    Depth,

    Nothing,
}

/// <summary>
/// An eye in the scene, which looks along its object's forward direction. Where there are several, those with a greater
/// depth draw later.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Angle between the upper and the lower edge in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Shows far things as large as near ones.</summary>
    public bool IsOrthographic { get; set; }

    /// <summary>Half of the height that an orthographic camera sees.</summary>
    public float OrthographicSize { get; set; } = 5;

    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 1000;

    public float Depth
    {
        get;
        set
        {
            field = value;
            World.Stage.SortCameras();
        }
    }

    /// <summary>The layers that it sees.</summary>
    public LayerMask Mask { get; set; } = LayerMask.All;

    public CameraClear Clears { get; set; }

    /// <summary>What shows where nothing stands.</summary>
    public Color Background { get; set; } = new(0.33f, 0.68f, 0.95f);

    /// <summary>From the world to the picture, for a picture that is so much wider than high.</summary>
    public Matrix4x4 ViewProjection(float aspect) =>
        Matrix4x4.CreateLookToLeftHanded(Transform.Position, Transform.Forward, Vector3.Transform(Vector3.UnitY, Transform.Rotation))
        * (IsOrthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * aspect, OrthographicSize * 2, Near, Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * Angles.ToRadians, aspect, Near, Far));

    /// <summary>Where a point of the world is seen: 0 to 1 from the lower left corner, and how far ahead it lies (below 0: behind).</summary>
    public Vector3 ToViewport(Vector3 world)
    {
        var size = World.Renderer.Size;
        var seen = Vector4.Transform(new Vector4(world, 1), ViewProjection(size.X / size.Y));
        var by = MathF.Abs(seen.W) < 1e-6f ? 1e-6f : seen.W;
        return new Vector3(0.5f + (seen.X / by / 2), 0.5f + (seen.Y / by / 2), Vector3.Dot(world - Transform.Position, Transform.Forward));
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
