using System.Reflection;

namespace Varnok.Engine;

[Flags]
internal enum LifeState
{
    None = 0,
    Created = 1,
    Enabled = 2,
    Started = 4,
    FrameListed = 8,
    PhysicsListed = 16,
    Ended = 32,
}

/// <summary>Hooks that run only where a class has its own.</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    Start = 1,
    Frame = 2,
    Physics = 4,
    TriggerEnter = 8,
    TriggerExit = 16,
    CollisionEnter = 32,
}

/// <summary>Brings a component's hooks in line with its state: created, enabled, started, disabled, destroyed.</summary>
internal static class Lifecycle
{
    private static readonly Dictionary<Type, Hooks> Overridden = [];

    /// <summary>Calls the hooks that the present state asks for.</summary>
    public static void Refresh(Component component)
    {
        var active = component.IsActive;
        if (active && (component.Life & LifeState.Created) == 0)
        {
            component.Life |= LifeState.Created;
            Guard(component, static c => c.OnCreate());
            active = component.IsActive;
        }

        if (active && (component.Life & LifeState.Enabled) == 0)
        {
            component.Life |= LifeState.Enabled;
            if ((component.Life & LifeState.Started) == 0) component.World.QueueStart(component);
            if (Has(component, Hooks.Frame)) component.World.ListFrame(component);
            if (Has(component, Hooks.Physics)) component.World.ListPhysics(component);
            Guard(component, static c => c.OnEnable());
        }
        else if (!active)
        {
            // Those of a component that is switched off go on, but not on a hidden object.
            if (component.Life != LifeState.None && !component.Object.ActiveInHierarchy) RoutineRunner.StopAll(component);
            if ((component.Life & LifeState.Enabled) != 0) Disable(component);
        }
    }

    /// <summary>Runs the start hook if it is still due.</summary>
    public static void Start(Component component)
    {
        component.WantsStart = false;
        if (!component.IsActive || (component.Life & LifeState.Started) != 0) return;
        component.Life |= LifeState.Started;
        if (Has(component, Hooks.Start)) Guard(component, static c => c.OnStart());
    }

    public static void Frame(Component component) => Guard(component, static c => c.OnFrame());

    public static void Physics(Component component) => Guard(component, static c => c.OnPhysics());

    /// <summary>Tells an object's components whom a collider of theirs has met or left.</summary>
    public static void Touch(SceneObject item, Hooks hook, in Contact contact)
    {
        foreach (var component in item.Components)
        {
            if (!component.IsActive || !Has(component, hook)) continue;
            try
            {
                if (hook == Hooks.TriggerEnter) component.OnTriggerEnter(contact.Other);
                else if (hook == Hooks.TriggerExit) component.OnTriggerExit(contact.Other);
                else component.OnCollisionEnter(contact);
            }
            catch (Exception fault)
            {
                Log.Fault(fault, component);
            }
        }
    }

    /// <summary>The last hooks of a component that was marked as destroyed.</summary>
    public static void End(Component component)
    {
        if ((component.Life & LifeState.Enabled) != 0) Disable(component);
        RoutineRunner.StopAll(component);
        var wasCreated = (component.Life & LifeState.Created) != 0;
        component.Life = LifeState.Ended;
        // A farewell may add another one.
        for (var i = 0; i < component.Farewells?.Count; i++)
        {
            var farewell = component.Farewells[i];
            Guard(component, _ => farewell());
        }

        component.Farewells = null;
        if (wasCreated) Guard(component, static c => c.OnDestroy());
    }

    private static void Disable(Component component)
    {
        component.Life &= ~LifeState.Enabled;
        Guard(component, static c => c.OnDisable());
    }

    /// <summary>A fault in one hook is logged with its object, and the frame goes on.</summary>
    private static void Guard(Component component, Action<Component> hook)
    {
        WorkLog.Begin();
        try
        {
            hook(component);
        }
        catch (Exception fault)
        {
            Log.Fault(fault, component);
        }

        WorkLog.End("runs", component);
    }

    private static bool Has(Component component, Hooks hook)
    {
        var type = component.GetType();
        if (!Overridden.TryGetValue(type, out var hooks))
        {
            if (Overrides(type, nameof(Component.OnStart))) hooks |= Hooks.Start;
            if (Overrides(type, nameof(Component.OnFrame))) hooks |= Hooks.Frame;
            if (Overrides(type, nameof(Component.OnPhysics))) hooks |= Hooks.Physics;
            if (Overrides(type, nameof(Component.OnTriggerEnter), typeof(Collider))) hooks |= Hooks.TriggerEnter;
            if (Overrides(type, nameof(Component.OnTriggerExit), typeof(Collider))) hooks |= Hooks.TriggerExit;
            if (Overrides(type, nameof(Component.OnCollisionEnter), typeof(Contact))) hooks |= Hooks.CollisionEnter;
            Overridden[type] = hooks;
        }

        return (hooks & hook) != 0;
    }

    private static bool Overrides(Type type, string hook, params Type[] values) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, values)!.DeclaringType != typeof(Component);
}
