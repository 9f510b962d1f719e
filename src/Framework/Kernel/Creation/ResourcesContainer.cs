using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Base of components that keep a table of numbered templates and make copies of them.</summary>
public abstract class ResourcesContainer : StaticComponent
{
    private readonly Dictionary<int, Template?> _loadedResources = [];
    private Dictionary<int, IResource>? _dictionary;

    /// <summary>What the copies are put below; this object itself unless set.</summary>
    public Transform? container;

    /// <summary>Folder of the templates.</summary>
    public string path = "FX/";

    public bool syncronize;

    public IResource[] Resources => GetResources();

    protected abstract IResource[] GetResources();

    protected override void OnStart() => container ??= Transform;

    public SceneObject? Instantiate(int id, Vector3 position, Quaternion rotation, params object?[] data) =>
        InstantiateResource(id, position, rotation);

    /// <summary>A copy at a place of the world; null if there is no such entry or its template does not load.</summary>
    public SceneObject? InstantiateResource(int id, Vector3 position, Quaternion rotation)
    {
        if (Create(id, null) is not { } item) return null;
        item.Transform.Position = position;
        item.Transform.Rotation = rotation;
        item.SetParent((container ?? Transform).Object);
        return item;
    }

    /// <summary>A copy below an object, placed there as its template says.</summary>
    protected SceneObject? Create(int id, SceneObject? parent)
    {
        _dictionary ??= Index();
        if (!_dictionary.TryGetValue(id, out var resource)) return null;

        // A failed load is remembered too, so that a missing file is looked for once and not at every shot.
        if (!_loadedResources.TryGetValue(id, out var template))
            _loadedResources[id] = template = World.Templates.Find(path + resource.Path);
        if (template != null) return template.Create(parent);
        Log.Error($"Loading error: '{path + resource.Path}'", this);
        return null;
    }

    private Dictionary<int, IResource> Index()
    {
        var index = new Dictionary<int, IResource>();
        foreach (var resource in GetResources()) index[resource.ID] = resource;
        return index;
    }
}
