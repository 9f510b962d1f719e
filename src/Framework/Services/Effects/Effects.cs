using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Shows particle effects by number. Effects that were given back are shown again before new ones are made. They appear
/// in the layer that the screen offers (<see cref="EffectsLayer"/>), else above everything.
/// </summary>
public partial class Effects : ResourcesContainer, IEffects
{
    /// <summary>The effects by number: the first has the number 0.</summary>
    public FXEffect[] effects = [];

    /// <summary>Stands in for hits on materials without effects of their own.</summary>
    public SurfaceMaterial? defaultMaterial;

    public MaterialBinder[] materialBinders = [];

    /// <summary>Logs every play.</summary>
    public bool debug;

    private readonly Dictionary<int, List<ParticleEffect>> _pull = [];
    private SceneObject? _poolRoot;

    public virtual Transform Container => container is { Object.IsDestroyed: false } ? container : Transform;

    public override StaticType StaticType => StaticType.Effects;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    protected override IResource[] GetResources() => effects;

    public virtual Transform? Play(int id, Vector3 position, Quaternion rotation)
    {
        if (debug) Log.Info($"Play: [{id}]; position: {position}; rotation: {rotation}", this);
        if (id < 0) return null;
        var entry = id < effects.Length ? effects[id] : null;
        var parent = entry is { aboveWindows: true } ? Object : Container.Object;
        var item = TakeFromPool(id, parent) ?? Create(id, parent);
        if (item == null) return null;
        if (debug) Log.Info($"Play instantiated: [{item.Name}]; position: {position}; rotation: {rotation}", this);
        item.Transform.Position = position;
        if (entry is { rotateEffect: true }) item.Transform.Rotation = rotation;

        // Only now is it where its particles belong.
        item.GetComponent<ParticleEffect>()?.Restart();
        return item.Transform;
    }

    public virtual Transform? Play(int id, Transform? parent, bool setParent)
    {
        if (id < 0 || parent == null) return null;
        var holder = setParent ? parent.Object : Container.Object;
        var used = TakeFromPool(id, holder);
        if ((used ?? Create(id, holder)) is not { } item) return null;
        if (!setParent) (item.Transform.Position, item.Transform.Rotation) = (parent.Position, parent.Rotation);
        else if (used != null) (item.Transform.LocalPosition, item.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        if (used != null) item.GetComponent<ParticleEffect>()?.Restart();
        return item.Transform;
    }

    public virtual void PutIntoPool(int id, ParticleEffect? particleSystem)
    {
        if (!particleSystem.Exists() || _poolRoot is not { IsDestroyed: false }) return;
        if (!_pull.TryGetValue(id, out var pool)) _pull[id] = pool = [];

        // One that came twice would be shown at two places at once.
        if (pool.Contains(particleSystem)) return;
        pool.Add(particleSystem);
        particleSystem.Object.SetParent(_poolRoot);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Hit:
                Play(parameters.Get<HitType>(), parameters.Get<SurfaceMaterial>(), parameters.Get<Vector3>(), parameters.Get<Vector3>(1));
                break;
            case Message.Destroy:
                Play(parameters.Int(), parameters.Get<Transform>(), false);
                break;
        }
    }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        SaveInstance();
        _poolRoot = new SceneObject("pool", Object, Transform is RectTransform);
        _poolRoot.SetActive(false);
    }

    protected override void OnDestroy() => DeleteInstance();

    private SceneObject? TakeFromPool(int id, SceneObject parent)
    {
        if (!_pull.TryGetValue(id, out var pool)) return null;
        pool.RemoveAll(static effect => !effect.Exists());
        if (pool.Count == 0) return null;
        var item = pool[0].Object;
        pool.RemoveAt(0);
        item.SetActive(true);
        item.SetParent(parent, keepWorld: false);

        // Effects are as large as the interface around them, wherever they were shown last.
        item.Transform.LocalScale = Vector3.One;
        return item;
    }
}
