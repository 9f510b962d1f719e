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
}

/// <summary>Brings a component's hooks in line with its state: created, enabled, started, disabled, destroyed.</summary>
internal static class Lifecycle
{
    [Flags]
    private enum Hooks
    {
        None = 0,
        Start = 1,
        Frame = 2,
    }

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

    /// <summary>The last hooks of a component that was marked as destroyed.</summary>
    public static void End(Component component)
    {
        if ((component.Life & LifeState.Enabled) != 0) Disable(component);
        RoutineRunner.StopAll(component);
        if ((component.Life & LifeState.Created) != 0) Guard(component, static c => c.OnDestroy());
        component.Life = LifeState.None;
    }

    private static void Disable(Component component)
    {
        component.Life &= ~LifeState.Enabled;
        Guard(component, static c => c.OnDisable());
    }

    /// <summary>A fault in one hook is logged with its object, and the frame goes on.</summary>
    private static void Guard(Component component, Action<Component> hook)
    {
        try
        {
            hook(component);
        }
        catch (Exception fault)
        {
            Log.Fault(fault, component);
        }
    }

    private static bool Has(Component component, Hooks hook)
    {
        var type = component.GetType();
        if (!Overridden.TryGetValue(type, out var hooks))
        {
            if (Overrides(type, nameof(Component.OnStart))) hooks |= Hooks.Start;
            if (Overrides(type, nameof(Component.OnFrame))) hooks |= Hooks.Frame;
            Overridden[type] = hooks;
        }

        return (hooks & hook) != 0;
    }

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, Type.EmptyTypes)!.DeclaringType != typeof(Component);
}
