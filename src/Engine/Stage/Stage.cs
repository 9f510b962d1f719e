using System.Numerics;

namespace Varnok.Engine;

/// <summary>What the three-dimensional scene shows: its cameras, its light and its bodies. It lies below the interface.</summary>
public sealed class Stage
{
    private readonly List<Camera> _cameras = [];
    private readonly List<MeshRenderer> _meshes = [];

    /// <summary>The camera that was switched on last; without one nothing of the stage is drawn.</summary>
    public Camera? Camera => _cameras.Count > 0 ? _cameras[^1] : null;

    public DirectionalLight? Light { get; internal set; }

    public IReadOnlyList<MeshRenderer> Meshes => _meshes;

    /// <summary>The nearest body under a pixel of the window; each counts as the box around it.</summary>
    public SceneObject? Hit(Vector2 pixel)
    {
        if (Camera is not { } camera) return null;
        var (start, way) = camera.LineThrough(pixel);
        SceneObject? found = null;
        var nearest = float.MaxValue;
        foreach (var mesh in _meshes)
        {
            if (!Matrix4x4.Invert(mesh.Transform.World, out var toBody)) continue;
            if (!Meets(Vector3.Transform(start, toBody), Vector3.TransformNormal(way, toBody), out var at) || at >= nearest) continue;
            (found, nearest) = (mesh.Object, at);
        }

        return found;
    }

    /// <summary>Where a line enters the unit box around the origin, as a share of its way.</summary>
    private static bool Meets(Vector3 start, Vector3 way, out float enter)
    {
        enter = 0;
        var leave = 1f;
        for (var axis = 0; axis < 3; axis++)
        {
            var (a, b) = ((-0.5f - start[axis]) / way[axis], (0.5f - start[axis]) / way[axis]);
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }

        return enter <= leave;
    }

    internal void Add(Camera camera) => _cameras.Add(camera);

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    internal void Add(MeshRenderer mesh) => _meshes.Add(mesh);

    internal void Remove(MeshRenderer mesh) => _meshes.Remove(mesh);
}
