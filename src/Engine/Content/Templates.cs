namespace Varnok.Engine;

/// <summary>The templates of the running game: read on first use, then copied.</summary>
public sealed class Templates
{
    internal const string Folder = "templates";

    private readonly World _world;
    private readonly Dictionary<string, Blueprint> _blueprints = [];
    private readonly Dictionary<string, Template> _handles = [];

    internal Templates(World world) => _world = world;

    public bool Exists(string path) => _blueprints.ContainsKey(path) || _world.Content.Find(Folder, path, ".xml") != null;

    /// <summary>The template of a path, or null.</summary>
    public Template? Find(string path)
    {
        if (_handles.TryGetValue(path, out var template)) return template;
        if (!Exists(path)) return null;
        return _handles[path] = new Template(_world, path);
    }

    /// <summary>
    /// Makes a copy below a parent, or at the scene's root. A template that is missing or faulty throws a
    /// <see cref="ContentException"/> that names file and line.
    /// </summary>
    public SceneObject Create(string path, SceneObject? parent = null)
    {
        var blueprint = Get(path);
        WorkLog.Begin();
        var made = blueprint.Create(_world, parent)[0];
        WorkLog.End("makes a copy of", path);
        return made;
    }

    /// <summary>Makes a copy and hands out its first component of a kind, on the object or below.</summary>
    public T Create<T>(string path, SceneObject? parent = null) where T : class
    {
        var made = Create(path, parent);
        return made.GetComponentInChildren<T>(includeInactive: true) ?? throw new ContentException($"{Folder}/{path}.xml", 0, $"the template has no {typeof(T).Name}");
    }

    /// <summary>
    /// Reads templates until it is stopped: first those that a scene names, then the others, and last those that show bodies,
    /// which take long. Another thread may do it while this world waits, for example for its window.
    /// </summary>
    public void ReadAhead(string scene, CancellationToken stop)
    {
        var waiting = new Queue<string>();
        var seen = new HashSet<string>();
        try
        {
            if (_world.Scenes.Find(scene) is { } path) Await(_world.Scenes.Read(path, stop));
            Empty();
            var later = new List<string>();
            foreach (var template in _world.Content.List(Folder, "", ".xml").Where(seen.Add))
            {
                stop.ThrowIfCancellationRequested();
                if (!IsTemplate(template)) continue;
                if (ShowsBodies(template)) later.Add(template);
                else waiting.Enqueue(template);
                Empty();
            }

            foreach (var template in later) waiting.Enqueue(template);
            Empty();
        }
        catch (Exception end) when (end is OperationCanceledException or ContentException)
        {
            // The window is there, or whoever loads the scene hears of its faults.
        }

        void Await(Blueprint blueprint)
        {
            foreach (var path in blueprint.Templates)
                if (seen.Add(path)) waiting.Enqueue(path);
        }

        void Empty()
        {
            while (waiting.TryDequeue(out var path))
            {
                try
                {
                    Await(Get(path, stop));
                }
                catch (ContentException)
                {
                    // Whoever uses the template hears of its faults.
                }
            }
        }
    }

    /// <summary>Whether the template itself names models, which are read with it.</summary>
    private bool ShowsBodies(string path) => File.ReadAllText(_world.Content.Find(Folder, path, ".xml")!).Contains(" model=\"", StringComparison.Ordinal);

    /// <summary>Whether the file holds an object of the scene, and not a configuration.</summary>
    internal bool IsTemplate(string path)
    {
        using var xml = System.Xml.XmlReader.Create(_world.Content.Find(Folder, path, ".xml")!);
        try
        {
            return xml.MoveToContent() != System.Xml.XmlNodeType.Element || xml.Name is "Object" or "Node" or "Use";
        }
        catch (System.Xml.XmlException)
        {
            return true;
        }
    }

    internal Blueprint Get(string path, CancellationToken stop = default)
    {
        if (_blueprints.TryGetValue(path, out var blueprint)) return blueprint;
        var file = _world.Content.Find(Folder, path, ".xml") ?? throw new ContentException($"{Folder}/{path}.xml", 0, "there is no such template");
        WorkLog.Begin();
        _blueprints[path] = new TemplateReader(_world, stop).ReadTemplate(path, file);
        WorkLog.End("reads the template", path);
        return _blueprints[path];
    }
}
