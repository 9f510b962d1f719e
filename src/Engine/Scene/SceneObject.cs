using System.Collections.Immutable;

namespace Varnok.Engine;

/// <summary>
/// A node of the scene tree: name, tag, layer, active flag, ordered children, a transform (or a rectangle) and
/// components. Children and components may be changed while they are walked: the walk sees the list as it was.
/// </summary>
public sealed partial class SceneObject
{
    private static int _lastId;

    private ImmutableArray<SceneObject> _children = [];
    private ImmutableArray<Component> _components = [];
    private bool _activeSelf = true;

    /// <summary>Makes an object that is live at once, at the scene's root unless a parent is given.</summary>
    public SceneObject(string name, SceneObject? parent = null, bool rect = false)
        : this(parent?.World ?? World.Current, name, parent, rect, building: false) { }

    private SceneObject(World world, string name, SceneObject? parent, bool rect, bool building)
    {
        World = world;
        Name = name;
        _building = building;
        Id = Interlocked.Increment(ref _lastId);
        Transform = rect ? new RectTransform(this) : new Transform(this);
        Parent = parent;
        if (parent != null)
        {
            parent._children = parent._children.Add(this);
            Layer = parent.Layer;
        }
        else if (!building)
        {
            world.AddRoot(this);
        }

        ActiveInHierarchy = !IsBuilding && (parent?.ActiveInHierarchy ?? true);
        world.TreeChanged();
    }

    public World World { get; }
    public string Name { get; set; }
    public int Id { get; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public Transform Transform { get; }

    /// <summary>The rectangle of an interface object; asking an object of the world for it is a fault.</summary>
    public RectTransform Rect => Transform as RectTransform ?? throw new InvalidOperationException($"{Path} has no rectangle");

    public SceneObject? Parent { get; private set; }
    public ImmutableArray<SceneObject> Children => _children;
    public ImmutableArray<Component> Components => _components;
    public bool IsDestroyed { get; internal set; }
    public bool ActiveInHierarchy { get; private set; }
    public bool ActiveSelf => _activeSelf;

    /// <summary>Keeps this object, with its whole root, when the scene is replaced.</summary>
    public bool SurvivesScenes { get; private set; }

    public SceneObject Root
    {
        get
        {
            var top = this;
            while (top.Parent != null) top = top.Parent;
            return top;
        }
    }

    /// <summary>Names from the root down, for log lines.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>
    /// Makes the root of a tree whose hooks wait until <see cref="FinishBuilding"/>, so that all fields are set before
    /// the first one runs.
    /// </summary>
    public static SceneObject Build(World world, string name, bool rect) => new(world, name, null, rect, building: true);

    private bool _building;

    internal bool IsBuilding => _building || (Parent?.IsBuilding ?? false);

    /// <summary>Puts a built tree under its parent (or at the root) and lets it live.</summary>
    public void FinishBuilding(SceneObject? parent, bool keepWorld = false)
    {
        if (!_building) return;
        if (parent == null) World.AddRoot(this);
        else Reparent(parent, keepWorld);
        _building = false;
        RefreshActive();
    }

    public void SetActive(bool active)
    {
        if (_activeSelf == active) return;
        _activeSelf = active;
        World.TreeChanged();
        RefreshActive();
    }

    /// <summary>Moves the object below another (or to the root), keeping its place in the world or its local one.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (parent == Parent || IsDestroyed) return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above != this) continue;
            Log.Error($"{Path} cannot move below itself");
            return;
        }

        Reparent(parent, keepWorld);
        RefreshActive();
    }

    private void Reparent(SceneObject? parent, bool keepWorld)
    {
        var pose = keepWorld ? Transform.Pose : default;
        if (Parent != null) Parent._children = Parent._children.Remove(this);
        else World.RemoveRoot(this);
        Parent = parent;
        if (parent != null) parent._children = parent._children.Add(this);
        else World.AddRoot(this);
        Transform.ParentChanged();
        if (keepWorld) Transform.Pose = pose;
        World.TreeChanged();
    }

    public int SiblingIndex
    {
        get => Parent == null ? World.Roots.IndexOf(this) : Parent._children.IndexOf(this);
        set
        {
            if (Parent == null) return;
            var rest = Parent._children.Remove(this);
            Parent._children = rest.Insert(Math.Clamp(value, 0, rest.Length), this);
            World.TreeChanged();
        }
    }

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void SetLayer(int layer)
    {
        Layer = layer;
        foreach (var child in _children) child.SetLayer(layer);
    }

    /// <summary>Adds a component; <paramref name="setUp"/> runs before its first hook.</summary>
    public T AddComponent<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T();
        AddComponent(component, c => setUp?.Invoke((T)c));
        return component;
    }

    public void AddComponent(Component component, Action<Component>? setUp = null)
    {
        component.Attach(this);
        _components = _components.Add(component);
        setUp?.Invoke(component);
        World.TreeChanged();
        Lifecycle.Refresh(component);
    }

    internal void Detach(Component component) => _components = _components.Remove(component);

    public void SurviveScenes() => Root.SurvivesScenes = true;

    /// <summary>
    /// Takes the object out of the tree, layout, drawing and look-ups at once; its own code may run on until the end of
    /// the frame, when its last hooks are called.
    /// </summary>
    public void Destroy() => World.Destroy(this);

    internal void Leave()
    {
        if (Parent != null) Parent._children = Parent._children.Remove(this);
        else World.RemoveRoot(this);
        MarkDestroyed();
        World.TreeChanged();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in _components) component.IsDestroyed = true;
        foreach (var child in _children) child.MarkDestroyed();
    }

    internal void End()
    {
        foreach (var component in _components) Lifecycle.End(component);
        foreach (var child in _children) child.End();
        ActiveInHierarchy = false;
    }

    private void RefreshActive()
    {
        if (IsDestroyed || IsBuilding) return;
        var active = _activeSelf && (Parent?.ActiveInHierarchy ?? true);
        var changed = active != ActiveInHierarchy;
        ActiveInHierarchy = active;
        if (!changed && active) return;
        foreach (var component in _components) Lifecycle.Refresh(component);
        foreach (var child in _children) child.RefreshActive();
    }

    public override string ToString() => Path;
}
