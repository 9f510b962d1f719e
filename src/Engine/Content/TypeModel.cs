/*
 * Maps names in content to the public fields, properties, events and constructors of a class
 * through reflection, and makes objects from named values. Of builds the model of a class and
 * keeps it for later callers. Create lets Choose pick a constructor, fills its parameters, sets
 * the remaining values through members and last calls OnFilled on an object that is IFilled.
 * TypeOf tells which type a named value should have, which matters because Choose converts
 * nothing.
 */
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Varnok.Engine;

/// <summary>What content can fill in a class, looked up once for each class.</summary>
internal sealed class TypeModel
{
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    private static readonly ConcurrentDictionary<Type, TypeModel> Models = new();

    private readonly Dictionary<string, Member> _members = [];
    private readonly Dictionary<string, EventInfo> _events = [];
    /// <summary>
    /// Most parameters first. Choose depends on this order: it takes the first that fits and stops
    /// at the empty one, which comes last.
    /// </summary>
    private readonly (ConstructorInvoker Invoker, ParameterInfo[] Parameters)[] _constructors;

    private TypeModel(Type type)
    {
        Type = type;
        _constructors = type.IsAbstract ? [] : [.. type.GetConstructors().Select(static c => (ConstructorInvoker.Create(c), c.GetParameters())).OrderByDescending(static c => c.Item2.Length)];
        // TryAdd keeps the first member of a name, so a field wins over a property, and a base
        // class's member hidden under the same name causes no exception.
        foreach (var field in type.GetFields(Public))
            if (!field.IsInitOnly) _members.TryAdd(field.Name, new Member(field));
        foreach (var property in type.GetProperties(Public))
            if (property.SetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0) _members.TryAdd(property.Name, new Member(property));
        var order = 0;
        // Members of base classes come first, since Depth grows with each derivation; within a
        // class fields go before properties, as false sorts before true.
        foreach (var member in _members.Values.OrderBy(static m => Depth(m.Info.DeclaringType!)).ThenBy(static m => m.Info is PropertyInfo).ThenBy(static m => m.Info.MetadataToken)) member.Order = order++;
        foreach (var happening in type.GetEvents(Public)) _events.TryAdd(happening.Name, happening);
    }

    public Type Type { get; }

    public IEnumerable<string> Names => _members.Keys.Concat(_events.Keys);

    public static TypeModel Of(Type type) => Models.GetOrAdd(type, static t => new TypeModel(t));

    /// <summary>The first letter may have either case: content writes "caseImage" for CaseImage.</summary>
    public bool TryGetMember(string name, [NotNullWhen(true)] out Member? member) =>
        _members.TryGetValue(name, out member) || _members.TryGetValue(SwapFirst(name), out member);

    public bool TryGetEvent(string name, [NotNullWhen(true)] out EventInfo? happening) =>
        _events.TryGetValue(name, out happening) || _events.TryGetValue(SwapFirst(name), out happening);

    /// <summary>
    /// Makes an object from named values: through the constructor that takes most of them, the rest one by one. So a
    /// class that checks its values together gets them together.
    /// </summary>
    public object Create(List<KeyValuePair<string, object?>> values)
    {
        object made;
        ParameterInfo[] parameters = [];
        if (Choose(values) is var (invoker, chosen))
        {
            parameters = chosen;
            var arguments = new object?[parameters.Length];
            for (var i = 0; i < parameters.Length; i++)
                arguments[i] = TryGet(values, parameters[i].Name!, out var value) ? value : parameters[i].DefaultValue;
            made = invoker.Invoke(arguments.AsSpan());
        }
        else
        {
            // A struct can be made without a declared constructor, a class cannot. The message
            // names the parameters of the shortest constructor; with no constructors LastOrDefault
            // gives a null array, hence the "?.".
            if (!Type.IsValueType && !_constructors.Any(static c => c.Parameters.Length == 0))
                throw new InvalidOperationException($"{Type.Name} needs {string.Join(", ", _constructors.LastOrDefault().Parameters?.Select(static p => p.Name) ?? [])}");
            made = Activator.CreateInstance(Type)!;
        }

        // What the constructor took is not set a second time, and a name that fits no member is
        // passed over silently. OnFilled comes after the loop, so that it sees the object with its
        // values set.
        foreach (var (name, value) in values)
            if (!Takes(parameters, name) && TryGetMember(name, out var member)) member.Set(made, value);
        (made as IFilled)?.OnFilled();
        return made;
    }

    /// <summary>The type of a named value: a member's, or that of a constructor's parameter.</summary>
    public Type? TypeOf(string name)
    {
        if (TryGetMember(name, out var member)) return member.Type;
        foreach (var (_, parameters) in _constructors)
            foreach (var parameter in parameters)
                if (string.Equals(parameter.Name, name, StringComparison.OrdinalIgnoreCase)) return parameter.ParameterType;
        return null;
    }

    /// <summary>
    /// The longest constructor wins in which every parameter has a fitting value or a default, even
    /// if a shorter one would use more of the values. With (min, max, value) and (value), none with
    /// defaults, "value" alone fails at min and takes the second.
    /// </summary>
    private (ConstructorInvoker, ParameterInfo[])? Choose(List<KeyValuePair<string, object?>> values)
    {
        foreach (var constructor in _constructors)
        {
            var parameters = constructor.Parameters;
            if (parameters.Length == 0) break;
            var fits = true;
            foreach (var parameter in parameters)
            {
                var given = TryGet(values, parameter.Name!, out var value);
                // Null fits only a parameter that is no value type; another value must already be
                // an instance of the parameter's type, so an int does not fit a float.
                fits = given ? value == null ? !parameter.ParameterType.IsValueType : parameter.ParameterType.IsInstanceOfType(value) : parameter.HasDefaultValue;
                if (!fits) break;
            }

            if (fits) return constructor;
        }

        return null;
    }

    private static bool Takes(ParameterInfo[] parameters, string name)
    {
        foreach (var parameter in parameters)
            if (string.Equals(parameter.Name, name, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }

    /// <summary>
    /// The result tells a value given as null from one not given; of equal names the first counts.
    /// </summary>
    private static bool TryGet(List<KeyValuePair<string, object?>> values, string name, out object? value)
    {
        foreach (var pair in values)
        {
            if (!string.Equals(pair.Key, name, StringComparison.OrdinalIgnoreCase)) continue;
            value = pair.Value;
            return true;
        }

        value = null;
        return false;
    }

    private static int Depth(Type type) => type.BaseType == null ? 0 : Depth(type.BaseType) + 1;

    private static string SwapFirst(string name) =>
        name.Length == 0 ? name : (char.IsUpper(name[0]) ? char.ToLowerInvariant(name[0]) : char.ToUpperInvariant(name[0])) + name[1..];
}
