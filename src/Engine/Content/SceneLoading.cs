namespace Varnok.Engine;

/// <summary>A scene on its way in. It reads the scene, then a few of its templates each frame, then takes over.</summary>
public sealed class SceneLoading : IOperation
{
    private const int TemplatesPerFrame = 8;

    private readonly World _world;
    private readonly string _path;
    private readonly Queue<string> _waiting = new();
    private readonly HashSet<string> _seen = [];
    private Blueprint? _scene;
    private int _ready;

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

    private void Await(Blueprint blueprint)
    {
        foreach (var path in blueprint.Templates)
            if (_seen.Add(path)) _waiting.Enqueue(path);
    }
}
