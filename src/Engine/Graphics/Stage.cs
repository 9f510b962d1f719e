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

    internal void Add(Camera camera) => _cameras.Add(camera);

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    internal void Add(MeshRenderer mesh) => _meshes.Add(mesh);

    internal void Remove(MeshRenderer mesh) => _meshes.Remove(mesh);
}
