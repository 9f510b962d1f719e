using System.Reflection;

namespace Varnok.Engine;

/// <summary>A component's event bound to a method of a component in the same template.</summary>
internal sealed class CallPlan(ComponentPlan target, MethodInfo method, Type handler, object? argument, bool hasArgument)
{
    private static readonly MethodInfo IgnoreValue = typeof(Relay).GetMethod(nameof(Relay.CallIgnoring))!;

    private readonly bool _direct = !hasArgument && Fits(method, handler);
    private readonly MethodInvoker _invoker = MethodInvoker.Create(method);

    public Delegate Make(Copy copy)
    {
        var component = copy.Components[target.Slot];
        if (_direct) return Delegate.CreateDelegate(handler, component, method);
        var relay = new Relay(component, _invoker, argument, hasArgument);
        var value = handler.GetMethod("Invoke")!.GetParameters();
        return value.Length == 0
            ? Delegate.CreateDelegate(handler, relay, nameof(Relay.Call))
            : Delegate.CreateDelegate(handler, relay, IgnoreValue.MakeGenericMethod(value[0].ParameterType));
    }

    private static bool Fits(MethodInfo method, Type handler)
    {
        var given = handler.GetMethod("Invoke")!.GetParameters();
        var taken = method.GetParameters();
        return method.ReturnType == typeof(void) && given.Length == taken.Length && (given.Length == 0 || TakesAsIs(taken[0].ParameterType, given[0].ParameterType));
    }

    /// <summary>True if a method with this parameter can be called with the event's value as it is.</summary>
    public static bool TakesAsIs(Type parameter, Type given) =>
        parameter == given || (!given.IsValueType && parameter.IsAssignableFrom(given));

    /// <summary>Calls a method that takes a fixed value, or no value, whatever the event brings.</summary>
    private sealed class Relay(Component target, MethodInvoker method, object? argument, bool hasArgument)
    {
        public void Call()
        {
            if (hasArgument) method.Invoke(target, argument);
            else method.Invoke(target);
        }

        public void CallIgnoring<T>(T value) => Call();
    }
}
