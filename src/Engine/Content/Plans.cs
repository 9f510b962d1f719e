using System.Reflection;

namespace Varnok.Engine;

/// <summary>What a template's object is made of. Plans are read once; copies are made from them.</summary>
internal sealed class ObjectPlan(string name, bool isRect, ContentScope scope, int line)
{
    public string Name { get; set; } = name;
    public bool IsRect { get; } = isRect;

    /// <summary>The file that wrote this object, within which its names are looked up.</summary>
    public ContentScope Scope { get; } = scope;
    public int Line { get; } = line;
    public ObjectPlan? Parent { get; set; }
    public int Slot { get; set; }
    public bool Active { get; set; } = true;
    public string Tag { get; set; } = "";
    /// <summary>Null takes that of the object above.</summary>
    public int? Layer { get; set; }
    public Dictionary<string, string> Place { get; } = [];
    public Placement Placement { get; } = new();
    public List<ComponentPlan> Components { get; } = [];
    public List<ObjectPlan> Children { get; } = [];

    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";
}

internal sealed class ComponentPlan(Type type, ObjectPlan owner)
{
    public Type Type { get; } = type;
    public ObjectPlan Owner { get; } = owner;
    public int Slot { get; set; }
    public Dictionary<Member, ValuePlan> Values { get; } = [];

    /// <summary>The values in the order in which they are set.</summary>
    public KeyValuePair<Member, ValuePlan>[] Ordered => field ??= [.. Values.OrderBy(static v => v.Key.Order)];
    public Dictionary<EventInfo, List<CallPlan>> Calls { get; } = [];
}

/// <summary>A value of a field, made anew for each copy where copies must not share it.</summary>
internal abstract class ValuePlan
{
    public abstract object? Make(Copy copy);
}

internal sealed class SharedValue(object? value) : ValuePlan
{
    public override object? Make(Copy copy) => value;
}

/// <summary>A small class that is written as a number, like bounds: each copy gets its own.</summary>
internal sealed class ObjectFromText(World world, Type type, string text) : ValuePlan
{
    public override object? Make(Copy copy) => TextValues.TryRead(world, type, text, out var value) ? value : null;
}

/// <summary>An object inside the template, as the object itself or as its transform.</summary>
internal sealed class ObjectLink(ObjectPlan target, bool asTransform) : ValuePlan
{
    public override object Make(Copy copy) => asTransform ? copy.Objects[target.Slot].Transform : copy.Objects[target.Slot];
}

internal sealed class ComponentLink(ComponentPlan target) : ValuePlan
{
    public override object Make(Copy copy) => copy.Components[target.Slot];
}

/// <summary>A plain object with fields of its own.</summary>
internal sealed class NestedValue(TypeModel model, List<KeyValuePair<string, ValuePlan>> fields) : ValuePlan
{
    public override object Make(Copy copy)
    {
        var values = new List<KeyValuePair<string, object?>>(fields.Count);
        foreach (var (name, value) in fields) values.Add(new(name, value.Make(copy)));
        return model.Create(values);
    }
}

internal sealed class ListValue(ListModel list, List<ValuePlan> items) : ValuePlan
{
    public override object Make(Copy copy)
    {
        var made = list.Create(items.Count);
        for (var i = 0; i < items.Count; i++) made.Set(i, items[i].Make(copy));
        return made.Result;
    }
}

/// <summary>The objects and components of one copy, by their plans' slots.</summary>
internal sealed class Copy(int objects, int components)
{
    /// <summary>For values that refer to no object.</summary>
    public static readonly Copy None = new(0, 0);

    public readonly SceneObject[] Objects = new SceneObject[objects];
    public readonly Component[] Components = new Component[components];
}
