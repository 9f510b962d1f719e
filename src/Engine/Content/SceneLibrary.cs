namespace Varnok.Engine;

/// <summary>The scenes of the running game: loads one in place of another and keeps the objects that survive.</summary>
public sealed class SceneLibrary
{
    internal const string Folder = "scenes";

    private readonly World _world;
    private readonly Queue<SceneLoading> _loading = new();
    private readonly Dictionary<string, Blueprint> _blueprints = [];

    internal SceneLibrary(World world) => _world = world;

    /// <summary>Path of the scene that is shown, below the folder "scenes" and without extension; empty before the first.</summary>
    public string ActivePath { get; private set; } = "";

    /// <summary>The last part of the path.</summary>
    public string ActiveName => Path.GetFileName(ActivePath);

    /// <summary>A scene stands, its objects created but not started. Comes for every load, also of the same scene again.</summary>
    public event Action<string>? Loaded;

    /// <summary>The paths of all scenes, in stable order.</summary>
    public List<string> All => _world.Content.List(Folder, "", ".xml");

    /// <summary>The path of a scene by its path or its bare name, in any case, or null.</summary>
    public string? Find(string pathOrName) => All.Find(path => Same(path, pathOrName)) ?? All.Find(path => Same(Path.GetFileName(path), pathOrName));

    /// <summary>Loads a scene at once and replaces the present one.</summary>
    public void Load(string pathOrName)
    {
        var path = Find(pathOrName) ?? throw new ContentException($"{Folder}/{pathOrName}.xml", 0, "there is no such scene");
        Show(path, Read(path));
    }

    /// <summary>
    /// Reads a scene and its templates while the game runs on, then replaces the present one at the start of a frame. The
    /// operation says how far it is; a routine can wait for it.
    /// </summary>
    public SceneLoading LoadInBackground(string pathOrName)
    {
        if (Find(pathOrName) is not { } path) return new SceneLoading(_world, pathOrName).Fail($"There is no scene '{pathOrName}'");
        var loading = new SceneLoading(_world, path);
        _loading.Enqueue(loading);
        ThreadPool.QueueUserWorkItem(static _ => Physics.Prepare());
        return loading;
    }

    /// <summary>Takes the oldest background load one step further.</summary>
    internal void Advance()
    {
        if (!_loading.TryPeek(out var loading)) return;
        loading.Advance();
        if (loading.IsDone) _loading.Dequeue();
    }

    private static bool Same(string a, string b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);

    /// <summary>What is in a scene's file; it is read only once, like a template.</summary>
    internal Blueprint Read(string path, CancellationToken stop = default)
    {
        var file = _world.Content.Find(Folder, path, ".xml")!;
        if (_blueprints.TryGetValue(file, out var blueprint)) return blueprint;
        WorkLog.Begin();
        _blueprints[file] = blueprint = new TemplateReader(_world, stop).ReadScene(file);
        WorkLog.End("reads the scene", path);
        return blueprint;
    }

    internal void Show(string path, Blueprint scene)
    {
        foreach (var root in _world.Roots)
            if (!root.SurvivesScenes) root.Destroy();
        ActivePath = path;
        WorkLog.Begin();
        scene.Create(_world, null);
        _world.Stage.MakeMeshes();
        WorkLog.End("makes the scene", path);
        foreach (var listener in Loaded?.GetInvocationList() ?? [])
        {
            try
            {
                ((Action<string>)listener)(path);
            }
            catch (Exception fault)
            {
                Log.Fault(fault, listener.Target);
            }
        }
    }
}
