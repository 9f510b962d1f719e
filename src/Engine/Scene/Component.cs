using System.Collections;

namespace Varnok.Engine;

/// <summary>
/// A piece of behaviour on a <see cref="SceneObject"/>. Override only the hooks that are used: the world keeps lists
/// of who overrides what, so an unused hook costs nothing.
/// </summary>
public abstract class Component
{
    private bool _enabled = true;
    private SceneObject? _object;

    /// <summary>The object that carries this component. It stays known after destruction, for code that still runs.</summary>
    public SceneObject Object => _object ?? throw new InvalidOperationException($"{GetType().Name} is on no object yet");

    public Transform Transform => Object.Transform;

    /// <summary>The object's rectangle; only for components that live in the interface.</summary>
    public RectTransform Rect => Object.Rect;

    public World World => Object.World;

    public bool IsDestroyed { get; internal set; }

    /// <summary>Own switch. Hooks run only while this is on and the object is active in the hierarchy.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (_object != null) Lifecycle.Refresh(this);
        }
    }

    /// <summary>True while the component is switched on, its object is active and neither is destroyed.</summary>
    public bool IsActive => _enabled && !IsDestroyed && _object is { ActiveInHierarchy: true };

    internal LifeState Life;
    internal bool WantsStart;
    internal Roles Roles;

    /// <summary>Timed routines of this component that have not ended.</summary>
    internal List<Routine>? Routines;

    /// <summary>What is left to do when the component ends.</summary>
    internal List<Action>? Farewells;

    internal void Attach(SceneObject owner) => _object = owner;

    /// <summary>
    /// Does something when the component ends, just before <see cref="OnDestroy"/>, in the order in which it was asked for.
    /// Unlike that hook it also comes if the component was never active.
    /// </summary>
    public void WhenDestroyed(Action action) => (Farewells ??= []).Add(action);

    /// <summary>All hooks have run, though code may still hold the component.</summary>
    protected bool HasEnded => (Life & LifeState.Ended) != 0;

    /// <summary>Once, as soon as the object is active: inside the call that made it.</summary>
    protected internal virtual void OnCreate() { }

    /// <summary>At every activation.</summary>
    protected internal virtual void OnEnable() { }

    /// <summary>Once, before the first frame hook: in the next frame for objects that are made during a frame.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Every frame while active.</summary>
    protected internal virtual void OnFrame() { }

    /// <summary>Every physics step while active: 50 times a second, before pushes act and things move.</summary>
    protected internal virtual void OnPhysics() { }

    /// <summary>A collider of this object or of its body and another one overlap now, and one of the two is a trigger.</summary>
    protected internal virtual void OnTriggerEnter(Collider other) { }

    /// <summary>They overlap no longer, or the other one was hidden or destroyed.</summary>
    protected internal virtual void OnTriggerExit(Collider other) { }

    /// <summary>Two solid colliders have met.</summary>
    protected internal virtual void OnCollisionEnter(Contact contact) { }

    /// <summary>At every deactivation, destruction included.</summary>
    protected internal virtual void OnDisable() { }

    /// <summary>At the end of the frame in which the component was destroyed, if it was ever created.</summary>
    protected internal virtual void OnDestroy() { }

    /// <summary>
    /// Starts a timed routine and runs its first step at once. It ends with this component or when the object is hidden.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => World.Routines.Start(this, steps);

    /// <summary>Stops a routine; harmless on one that has ended, and on null.</summary>
    public void StopRoutine(Routine? routine) => routine?.Stop();

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    /// <summary>Takes this one component off its object at the end of the frame.</summary>
    public void DestroyComponent() => World.Destroy(this);

    public override string ToString() => _object == null ? GetType().Name : $"{GetType().Name} on {_object.Path}";
}
