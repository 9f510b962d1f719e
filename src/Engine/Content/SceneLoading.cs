namespace Varnok.Engine;

/// <summary>A scene on its way in. It reads the scene, then a few of its templates each frame, makes a few of its models each frame, then takes over.</summary>
public sealed class SceneLoading : IOperation
{
    private const int TemplatesPerFrame = 8;
    private const int ModelsPerFrame = 4;

    private readonly World _world;
    private readonly string _path;
    private readonly Queue<string> _waiting = new();
    private readonly HashSet<string> _seen = [];
    private Blueprint? _scene;
    private Queue<(Model Model, string Parts)>? _models;
    private int _ready;
    private bool _isTidy;

    internal SceneLoading(World world, string path)
    {
        _world = world;
        _path = path;
    }

    /// <summary>From 0 to 1; 1 only when the scene stands.</summary>
    public float Progress { get; private set; }

    public bool IsDone { get; private set; }

    /// <summary>What went wrong; the present scene then stays.</summary>
    public string? Error { get; private set; }

    internal void Advance()
    {
        try
        {
            if (_scene == null)
            {
                _scene = _world.Scenes.Read(_path);
                Await(_scene);
                Progress = 0.1f;
            }
            else if (_waiting.Count > 0)
            {
                for (var i = 0; i < TemplatesPerFrame && _waiting.TryDequeue(out var template); i++, _ready++) Await(_world.Templates.Get(template));
                Progress = Math.Max(Progress, 0.1f + (0.85f * _ready / (_ready + _waiting.Count)));
            }
            else if (NextModels() is { Count: > 0 } models)
            {
                Stage.MakeMeshes(models);
                Progress += (1 - Progress) / (_models!.Count + 2);
            }
            else if (!_isTidy)
            {
                // Whoever still sees how far it is hardly feels it. The first pictures of the scene would stop for it.
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: true);
                _isTidy = true;
                Progress += (1 - Progress) / 2;
            }
            else
            {
                _world.Scenes.Show(_path, _scene);
                Progress = 1;
                IsDone = true;
            }
        }
        catch (Exception fault) when (fault is ContentException or IOException or UnauthorizedAccessException)
        {
            Fail(fault.Message);
        }
    }

    internal SceneLoading Fail(string error)
    {
        Error = error;
        IsDone = true;
        Log.Error(error);
        return this;
    }

    private List<(Model Model, string Parts)> NextModels()
    {
        // These objects never live: they only tell what will be seen.
        _models ??= new(Stage.LooksOf(_scene!.Make(_world).SelectMany(static root => root.GetComponentsInChildren<StageBody>(includeInactive: true))));
        var some = new List<(Model Model, string Parts)>();
        while (some.Count < ModelsPerFrame && _models.TryDequeue(out var model)) some.Add(model);
        return some;
    }

    private void Await(Blueprint blueprint)
    {
        foreach (var path in blueprint.Templates)
            if (_seen.Add(path)) _waiting.Enqueue(path);
    }
}
