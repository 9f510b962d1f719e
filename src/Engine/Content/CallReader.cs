/*
 * Parses the text of an event binding into CallPlans, without making any object. Read splits the
 * text into calls with the pattern, and ReadCall finds the component's plan, then a method that
 * suits the value or the event. Faults come back as text, for the caller to report with a place.
 * The plans that are searched must already have their components.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Varnok.Engine;

/// <summary>
/// Reads what an event calls: "Class.Method", "Class.Method(value)" for a fixed value, "#name.Class.Method" for a
/// component elsewhere in the file; several are separated by blanks. Without "#name" the component is looked for on the
/// same object, then upwards.
/// </summary>
internal sealed partial class CallReader(World world, ContentScope scope)
{
    /// <summary>Null if all is well, else what is wrong.</summary>
    public string? Read(string text, Type handler, ObjectPlan owner, out List<CallPlan> calls)
    {
        calls = [];
        var signature = handler.GetMethod("Invoke")!;
        // A CallPlan passes on one value at most and returns nothing.
        if (signature.ReturnType != typeof(void) || signature.GetParameters().Length > 1) return $"content cannot bind an event of type {handler.Name}";
        var end = 0;
        foreach (Match match in Call().Matches(text))
        {
            // Each call must begin where the last one ended. "Door.Open Lamp.Set(3)" matches at 0
            // and 10 and ends at 21, its full length; in "Door.Open, Lamp.Set" the second match
            // starts at 10 instead of 9, so the text is refused.
            if (match.Index != end) break;
            end = match.Index + match.Length;
            if (ReadCall(match, handler, signature, owner, out var call) is { } problem) return problem;
            calls.Add(call!);
        }

        return end == text.Length && calls.Count > 0 ? null : $"'{text}' is no call: write \"Class.Method\"";
    }

    private string? ReadCall(Match match, Type handler, MethodInfo signature, ObjectPlan owner, out CallPlan? call)
    {
        call = null;
        var (target, type, name) = (match.Groups["object"].Value, match.Groups["class"].Value, match.Groups["method"].Value);
        ComponentPlan? component = null;
        if (target.Length > 0)
        {
            if (scope.Find(target, out var problem) is not { } item) return problem;
            component = On(item, type);
        }
        else
        {
            // The nearest object wins, beginning with the owner itself. A named target is not
            // searched upwards.
            for (var at = owner; at != null && component == null; at = at.Parent) component = On(at, type);
        }

        if (component == null) return target.Length > 0 ? $"'{target}' has no {type}" : $"there is no {type} on '{owner.Name}' or above";

        var given = signature.GetParameters() is [var only] ? only.ParameterType : null;
        var methods = component.Type.GetMethods(BindingFlags.Instance | BindingFlags.Public).Where(m => m.Name == name && !m.IsGenericMethodDefinition).ToArray();
        if (methods.Length == 0) return $"{component.Type.Name} has no public operation '{name}'";
        // Empty brackets count as a value too, so a method without parameters is written without
        // them.
        if (match.Groups["value"].Success)
        {
            foreach (var method in methods)
            {
                // Among overloads with one parameter, the first whose type can read the text is
                // taken.
                if (method.GetParameters() is not [var taken] || !TextValues.TryRead(world, taken.ParameterType, match.Groups["value"].Value, out var value)) continue;
                call = new CallPlan(component, method, handler, value, hasArgument: true);
                return null;
            }

            return $"{component.Type.Name}.{name} does not take '{match.Groups["value"].Value}'";
        }

        // An overload that takes the event's value comes before one without parameters, which
        // drops it. For an event with an int, Show(object) does not fit, as the value would need
        // boxing, so Show() is chosen; a string would go to Show(object).
        var fitting = methods.FirstOrDefault(m => given != null && m.GetParameters() is [var taken] && CallPlan.TakesAsIs(taken.ParameterType, given))
            ?? methods.FirstOrDefault(static m => m.GetParameters().Length == 0);
        if (fitting == null) return $"{component.Type.Name}.{name} does not fit the event, which brings {given?.Name ?? "no value"}";
        call = new CallPlan(component, fitting, handler, null, hasArgument: false);
        return null;
    }

    /// <summary>A component by the name of its class or of a class or interface that it builds on.</summary>
    private static ComponentPlan? On(ObjectPlan item, string name) => item.Components.Find(component =>
    {
        // Compares bare names without namespace; the first matching component in the object's list
        // is taken.
        for (var type = component.Type; type != null; type = type.BaseType)
            if (type.Name == name) return true;
        return component.Type.GetInterfaces().Any(type => type.Name == name);
    });

    /// <summary>
    /// A value runs to the first closing bracket and may hold blanks: "#door.Lamp.Set(1 2)" gives
    /// object "door", class "Lamp", method "Set" and value "1 2".
    /// </summary>
    [GeneratedRegex(@"\s*(?:#(?<object>[^\s.]+)\.)?(?<class>\w+)\.(?<method>\w+)(?:\((?<value>[^)]*)\))?\s*")]
    private static partial Regex Call();
}
