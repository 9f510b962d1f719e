namespace Varnok.Engine;

/// <summary>
/// A node of the scene tree: name, tag, layer, active flag, ordered children, a transform (or a rectangle) and
/// components. Children and components may be changed while they are walked: the walk sees the list as it was.
/// </summary>
public sealed partial class SceneObject
{
    private static int _lastId;

    private TreeList<SceneObject> _children = TreeList<SceneObject>.Empty;
    private TreeList<Component> _components = TreeList<Component>.Empty;
    private bool _activeSelf = true;
    private bool _building;

    /// <summary>Where its parent's list found it last.</summary>
    private int _place;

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
        HoldsInterface = rect;
        if (parent != null) Layer = parent.Layer;
        if (!building) Join(parent);
        // Nothing is active below an object that is being built.
        ActiveInHierarchy = !building && (parent?.ActiveInHierarchy ?? true);
        Changed();
    }

    public World World { get; }
    public string Name { get; set; }
    public int Id { get; }
    public string Tag { get; set; } = "";

    /// <summary>Which cameras, rays and colliders see it: a number from <see cref="World.Layers"/>.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Transform.IsWatched) Physics.LayerChanged(this);
        }
    }

    public Transform Transform { get; }

    /// <summary>The rectangle of an interface object; asking an object of the world for it is a fault.</summary>
    public RectTransform Rect => Transform as RectTransform ?? throw new InvalidOperationException($"{Path} has no rectangle");

    public SceneObject? Parent { get; private set; }
    public TreeList<SceneObject> Children => _children;
    public TreeList<Component> Components => _components;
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

    internal bool IsBuilding => _building || (Parent?.IsBuilding ?? false);

    /// <summary>Puts a built tree under its parent (or at the root) and lets it live.</summary>
    public void FinishBuilding(SceneObject? parent, bool keepWorld = false)
    {
        if (!_building) return;
        Place(parent, keepWorld);
        _building = false;
        RefreshActive();
    }

    public void SetActive(bool active)
    {
        if (_activeSelf == active) return;
        _activeSelf = active;
        Changed();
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

        Siblings.Remove(this, _place);
        Place(parent, keepWorld);
        RefreshActive();
    }

    private void Place(SceneObject? parent, bool keepWorld)
    {
        var pose = keepWorld ? Transform.Pose : default;
        Join(parent);
        Transform.ParentChanged();
        if (keepWorld) Transform.Pose = pose;
        Changed();
    }

    private void Join(SceneObject? parent)
    {
        Parent = parent;
        if (parent?._children == TreeList<SceneObject>.Empty) parent._children = new();
        _place = Siblings.Add(this);
        if (!HoldsInterface) return;
        for (var above = parent; above is { HoldsInterface: false }; above = above.Parent) above.HoldsInterface = true;
    }

    private TreeList<SceneObject> Siblings => Parent?._children ?? World.Roots;

    /// <summary>True for a rectangle and for what has, or had, one below: only these can change the interface.</summary>
    internal bool HoldsInterface { get; private set; }

    internal void Changed()
    {
        if (HoldsInterface) World.UI.Changed();
    }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this, ref _place);
        set
        {
            if (Parent == null) return;
            var index = Math.Clamp(value, 0, Siblings.Length - 1);
            if (index == SiblingIndex) return;
            Siblings.Remove(this, _place);
            _place = Siblings.Insert(index, this);
            Changed();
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
        Take(component);
        setUp?.Invoke(component);
        Changed();
        Lifecycle.Refresh(component);
        return component;
    }

    public void AddComponent(Component component)
    {
        Take(component);
        Changed();
        Lifecycle.Refresh(component);
    }

    private void Take(Component component)
    {
        component.Attach(this);
        if (_components == TreeList<Component>.Empty) _components = new();
        _components.Add(component);
    }

    internal void Detach(Component component) => _components.Remove(component);

    public void SurviveScenes() => Root.SurvivesScenes = true;

    /// <summary>
    /// Takes the object out of the tree, layout, drawing and look-ups at once; its own code may run on until the end of
    /// the frame, when its last hooks are called.
    /// </summary>
    public void Destroy() => World.Destroy(this);

    internal void Leave()
    {
        Siblings.Remove(this, _place);
        MarkDestroyed();
        Changed();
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
        if (IsDestroyed || _building) return;
        var active = _activeSelf && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy) return;
        ActiveInHierarchy = active;
        foreach (var component in _components) Lifecycle.Refresh(component);
        foreach (var child in _children) child.RefreshActive();
    }

    public override string ToString() => Path;
}
