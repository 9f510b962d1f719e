/*
 * Turns the operation name in a clip event into a delegate and calls it on an object's components.
 * Call asks Find for each component's runtime type; Find keeps what Make builds by reflection, so
 * later events with the same type and name skip the search.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Varnok.Engine;

/// <summary>Finds, once for each class, the public operation that an event of a clip names.</summary>
internal static class ClipCalls
{
    /// <summary>
    /// A null value records that the type lacks the operation, so misses are not searched again
    /// either.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), Action<Component, string>?> Known = new();

    private static readonly MethodInfo Plain = typeof(ClipCalls).GetMethod(nameof(Wrap), BindingFlags.Static | BindingFlags.NonPublic)!;
    private static readonly MethodInfo WithText = typeof(ClipCalls).GetMethod(nameof(WrapText), BindingFlags.Static | BindingFlags.NonPublic)!;

    /// <summary>Calls the operation on every component of the object that has it.</summary>
    public static void Call(SceneObject item, ClipEvent happening)
    {
        var components = item.Components;
        for (var i = 0; i < components.Length; i++)
        {
            var component = components[i];
            // Checked just before each call, since an earlier component's operation may have
            // destroyed this one.
            if (!component.IsDestroyed) Find(component.GetType(), happening.Call)?.Invoke(component, happening.Text);
        }
    }

    public static Action<Component, string>? Find(Type type, string name) => Known.GetOrAdd((type, name), static key => Make(key.Item1, key.Item2));

    private static Action<Component, string>? Make(Type type, string name)
    {
        // The form without parameters wins; one taking a string is tried only if that is missing.
        if (type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public, []) is { } plain)
            return (Action<Component, string>)Plain.MakeGenericMethod(type).Invoke(null, [plain])!;
        if (type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public, [typeof(string)]) is { } taking)
            return (Action<Component, string>)WithText.MakeGenericMethod(type).Invoke(null, [taking])!;
        return null;
    }

    private static Action<Component, string> Wrap<T>(MethodInfo method) where T : Component
    {
        // The delegate takes its target as first argument, so one serves all instances of T; a
        // method that returns a value makes this throw.
        var call = method.CreateDelegate<Action<T>>();
        return (component, _) => call((T)component);
    }

    private static Action<Component, string> WrapText<T>(MethodInfo method) where T : Component
    {
        var call = method.CreateDelegate<Action<T, string>>();
        return (component, text) => call((T)component, text);
    }
}
