using System.Numerics;
using Varnok.Engine;

namespace Varnok.Tests.Physics;

/// <summary>A world with a floor, on which a test sets up what it needs.</summary>
public sealed class Playground : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("playground").FullName;

    /// <param name="layers">The table of layers, if there is to be one.</param>
    /// <param name="model">What stands in the model "thing".</param>
    public Playground(string? layers = null, string? model = null)
    {
        Directory.CreateDirectory(Path.Combine(_content, "models"));
        if (layers != null) File.WriteAllText(Path.Combine(_content, "layers.json"), layers);
        if (model != null) File.WriteAllText(Path.Combine(_content, "models", "thing.xml"), model);
        Host.World.Content.Add(_content);
        // Nothing solid comes into a world on its very first frame.
        Host.Step(23);
        Floor = Box("floor", new Vector3(0, -1, 0), new Vector3(100, 2, 100));
    }

    public HeadlessHost Host { get; } = new();
    public BoxCollider Floor { get; }
    public World World => Host.World;

    public BoxCollider Box(string name, Vector3 place, Vector3 size, bool falls = false) =>
        Make<BoxCollider>(name, place, c => c.Size = size, falls);

    public SphereCollider Ball(string name, Vector3 place, float radius = 0.5f, bool falls = false, bool trigger = false) =>
        Make<SphereCollider>(name, place, c => (c.Radius, c.IsTrigger) = (radius, trigger), falls);

    public T Make<T>(string name, Vector3 place, Action<T> setUp, bool falls) where T : Collider, new()
    {
        var item = new SceneObject(name);
        item.Transform.Position = place;
        if (falls) item.AddComponent<Body>();
        return item.AddComponent(setUp);
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(_content, recursive: true);
    }
}
