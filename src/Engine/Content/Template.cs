namespace Varnok.Engine;

/// <summary>A template as a field of a component: what is copied to make objects.</summary>
public sealed class Template
{
    private readonly World _world;

    internal Template(World world, string path)
    {
        _world = world;
        Path = path;
    }

    /// <summary>Below the folder "templates", without extension.</summary>
    public string Path { get; }

    /// <summary>Name of the template's object and of its copies.</summary>
    public string Name => _world.Templates.Get(Path).Roots[0].Name;

    /// <summary>Makes a copy below a parent, or at the scene's root.</summary>
    public SceneObject Create(SceneObject? parent = null) => _world.Templates.Create(Path, parent);

    /// <summary>Makes the template's objects with all their fields, but lets nothing of them run: for a look at content.</summary>
    public SceneObject Make() => _world.Templates.Get(Path).Make(_world)[0];

    /// <summary>Makes a copy and hands out its component of a kind.</summary>
    public T Create<T>(SceneObject? parent = null) where T : class => _world.Templates.Create<T>(Path, parent);

    public override string ToString() => Path;
}
