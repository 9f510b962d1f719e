namespace Varnok.Engine;

/// <summary>The world's clips and controllers by path, and everybody who moves by them.</summary>
public sealed class GameAnimation
{
    private readonly World _world;
    private readonly Dictionary<string, AnimationClip?> _clips = [];
    private readonly Dictionary<string, AnimatorController?> _controllers = [];
    private readonly List<IAnimated> _animated = [];

    static GameAnimation()
    {
        TextValues.Register<AnimationClip>(static (world, path) => world.Animation.Clip(path), "clips", ".json");
        TextValues.Register<AnimatorController>(static (world, path) => world.Animation.Controller(path), "animators", ".json");
    }

    internal GameAnimation(World world) => _world = world;

    /// <summary>A clip by its path below "clips", or null; a faulty file throws.</summary>
    public AnimationClip? Clip(string path)
    {
        if (_clips.TryGetValue(path, out var known)) return known;
        var clip = Read<AnimationClip>("clips", path);
        if (clip != null) clip.Name = Path.GetFileName(path);
        return _clips[path] = clip;
    }

    /// <summary>A controller by its path below "animators", or null; a faulty file throws.</summary>
    public AnimatorController? Controller(string path)
    {
        if (_controllers.TryGetValue(path, out var known)) return known;
        var controller = Read<AnimatorController>("animators", path);
        if (controller != null) controller.Name = Path.GetFileName(path);
        return _controllers[path] = controller;
    }

    internal void Add(IAnimated animated) => _animated.Add(animated);

    internal void Remove(IAnimated animated) => _animated.Remove(animated);

    internal void Step()
    {
        for (var i = 0; i < _animated.Count; i++)
        {
            var animated = _animated[i];
            try
            {
                animated.Animate(_world.Time.Delta);
            }
            catch (Exception fault)
            {
                Log.Fault(fault, animated as Component);
            }
        }
    }

    private T? Read<T>(string folder, string path) where T : class =>
        _world.Content.Find(folder, path, ".json") is { } file ? (T)JsonByField.ReadFile(_world, typeof(T), file) : null;
}

/// <summary>A component that poses a model after all frame hooks.</summary>
internal interface IAnimated
{
    void Animate(float seconds);
}
