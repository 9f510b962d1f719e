/*
 * Turns attributes and child elements of content XML into value plans, and collects faults in a
 * list instead of throwing them. Read fills a ComponentPlan, while ReadPlain starts at Nested for
 * an object without an owner. From there FromElement sends lists to Items, plain text to FromText
 * and the rest to Nested, and these call each other for deeper values. A null plan means that the
 * fault has been reported already, so callers just leave the value out. Names of templates that
 * fields refer to are added to the set that the caller passed in.
 */
using System.Xml.Linq;

namespace Varnok.Engine;

/// <summary>Reads the fields of a component, or of a plain object, from an element's attributes and children.</summary>
internal sealed class FieldReader(World world, ContentScope scope, List<ContentError> errors, HashSet<string> templates)
{
    /// <summary>
    /// An attribute is looked up as a member first and as an event second, so a member hides an
    /// event of the same name. Child elements can only set members.
    /// </summary>
    public void Read(XElement xml, ComponentPlan component)
    {
        var model = TypeModel.Of(component.Type);
        NoText(xml);
        foreach (var attribute in xml.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (model.TryGetMember(name, out var member))
            {
                if (FromText(member.Type, attribute.Value, attribute, component.Owner) is { } value) component.Values[member] = Checked(value, member, attribute);
            }
            else if (model.TryGetEvent(name, out var happening))
            {
                if (new CallReader(world, scope).Read(attribute.Value, happening.EventHandlerType!, component.Owner, out var calls) is { } problem) Report(attribute, problem);
                else component.Calls[happening] = calls;
            }
            else
            {
                Report(attribute, $"{component.Type.Name} has no '{name}'{Similar(model, name)}");
            }
        }

        // Elements come after attributes, so where both name one member, the element's value is
        // the one that stays.
        foreach (var element in xml.Elements())
        {
            if (!model.TryGetMember(element.Name.LocalName, out var member)) Report(element, $"{component.Type.Name} has no '{element.Name.LocalName}'{Similar(model, element.Name.LocalName)}");
            else if (FromElement(member.Type, element, component.Owner) is { } value) component.Values[member] = Checked(value, member, element);
        }
    }

    /// <summary>A plain object, for a file that holds one.</summary>
    public ValuePlan? ReadPlain(Type type, XElement xml) => Nested(type, xml, null, "kind");

    /// <summary>
    /// Decides by the element's shape. Without children and attributes it is read as text, so an
    /// empty element for a class other than string or a list ends as null, not as a new object.
    /// </summary>
    private ValuePlan? FromElement(Type type, XElement xml, ObjectPlan? owner)
    {
        if (ListModel.Of(type) is { } list) return Items(list, xml, owner);
        if (!xml.HasElements && (!xml.HasAttributes || TextValues.Knows(type))) return FromText(type, xml.Value, xml, owner);
        return Nested(type, xml, owner, "kind");
    }

    /// <summary>The items of a list: "Item", or the name of the item's class.</summary>
    private ListValue? Items(ListModel list, XElement xml, ObjectPlan? owner)
    {
        var values = new List<ValuePlan>();
        foreach (var attribute in xml.Attributes()) Report(attribute, "a list has no fields");
        NoText(xml);
        foreach (var element in xml.Elements())
        {
            var type = list.ItemType;
            if (element.Name.LocalName != "Item")
            {
                if (ContentTypes.Find(element.Name.LocalName, list.ItemType, out var problem) is not { } named)
                {
                    Report(element, problem);
                    continue;
                }

                type = named;
            }

            // A class name as the element's name has already chosen the type, so the empty
            // kindName turns a "kind" attribute into an ordinary field. A faulty item is left out
            // and the rest are still read.
            var value = element.Name.LocalName == "Item" ? FromElement(type, element, owner) : Nested(type, element, owner, "");
            if (value != null) values.Add(value);
        }

        return new ListValue(list, values);
    }

    private NestedValue? Nested(Type type, XElement xml, ObjectPlan? owner, string kindName)
    {
        // If the declared type has a "kind" of its own, the attribute sets that field and chooses
        // no class.
        if (TypeModel.Of(type).TypeOf("kind") == null && kindName.Length > 0 && xml.Attribute(kindName) is { } kind)
        {
            if (ContentTypes.Find(kind.Value, type, out var problem) is not { } named)
            {
                Report(kind, problem);
                return null;
            }

            type = named;
        }
        else
        {
            // No attribute has an empty name, so the loop below then skips nothing.
            kindName = "";
        }

        // Tested after the kind is resolved, so an abstract type is fine once its kind has named a
        // concrete class.
        if (type.IsAbstract || type.IsInterface || typeof(Component).IsAssignableFrom(type))
        {
            Report(xml, type.IsAbstract ? $"a {type.Name} needs its kind" : $"a {type.Name} is written as \"#name\"");
            return null;
        }

        var model = TypeModel.Of(type);
        var fields = new List<KeyValuePair<string, ValuePlan>>();
        NoText(xml);
        foreach (var attribute in xml.Attributes())
            if (attribute.Name.LocalName != kindName) Add(attribute.Name.LocalName, attribute, t => FromText(t, attribute.Value, attribute, owner));
        foreach (var element in xml.Elements()) Add(element.Name.LocalName, element, t => FromElement(t, element, owner));
        return new NestedValue(model, fields);

        // TypeOf decides whether a name is accepted. One that TryGetMember does not find as well
        // is still stored, but has no member whose key could be checked.
        void Add(string name, XObject at, Func<Type, ValuePlan?> read)
        {
            if (model.TypeOf(name) is not { } wanted) Report(at, $"{type.Name} has no '{name}'{Similar(model, name)}");
            else if (read(wanted) is { } value) fields.Add(new(name, model.TryGetMember(name, out var member) ? Checked(value, member, at) : value));
        }
    }

    /// <summary>
    /// The order of the cases matters. Lists come first, so "1 2 3" for a list of numbers is split
    /// at white space into three texts that each pass through here again, and empty text gives an
    /// empty list, not null.
    /// </summary>
    private ValuePlan? FromText(Type type, string text, XObject at, ObjectPlan? owner)
    {
        if (ListModel.Of(type) is { } list)
        {
            var values = new List<ValuePlan>();
            foreach (var part in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
                if (FromText(list.ItemType, part, at, owner) is { } item) values.Add(item);
            return new ListValue(list, values);
        }

        // A string keeps its empty text, and a value type goes on to TextValues.
        if (text.Length == 0 && type != typeof(string) && !type.IsValueType) return new SharedValue(null);
        // Without an owner, as in ReadPlain, there is no link to make, and the text falls to the
        // cases below.
        if (text.StartsWith('#') && owner != null && !TextValues.Knows(type)) return Link(type, text[1..], at, owner);
        if (TextValues.TryRead(world, type, text, out var value)) return type.IsValueType || TextValues.Knows(type) ? new SharedValue(value) : new ObjectFromText(world, type, text);
        // What is left should name an asset. Objects, transforms and components are kept out,
        // because they are written as "#name" and the last report says so.
        if (!TextValues.Knows(type) && !type.IsValueType && !typeof(Component).IsAssignableFrom(type) && !typeof(SceneObject).IsAssignableFrom(type) && !typeof(Transform).IsAssignableFrom(type))
        {
            if (world.Resources.Find(type, text) is { } asset)
            {
                if (asset is Template) templates.Add(text);
                return new SharedValue(asset);
            }

            Report(at, $"there is no {type.Name} '{text}'");
            return null;
        }

        Report(at, TextValues.Knows(type) ? $"'{text}' is no {type.Name}" : $"a {type.Name} is written as \"#name\", not '{text}'");
        return null;
    }

    /// <summary>
    /// "this" gives the owner without a search; other names need exactly one match in the scope.
    /// The wanted type then picks the link: the object, its transform, or the first component in
    /// its list that fits. A RectTransform wanted from an object that is no rect goes on to the
    /// component search.
    /// </summary>
    private ValuePlan? Link(Type type, string name, XObject at, ObjectPlan owner)
    {
        var problem = "";
        var target = name == "this" ? owner : scope.Find(name, out problem);
        if (target == null)
        {
            Report(at, problem);
            return null;
        }

        if (type == typeof(SceneObject) || type == typeof(object)) return new ObjectLink(target, asTransform: false);
        if (type == typeof(Transform) || (type == typeof(RectTransform) && target.IsRect)) return new ObjectLink(target, asTransform: true);
        if (target.Components.Find(c => type.IsAssignableFrom(c.Type)) is { } component) return new ComponentLink(component);
        Report(at, $"'{name}' has no {type.Name}");
        return null;
    }

    /// <summary>
    /// Shared values and lists are made once here, just to look up their names. The plan comes back
    /// even after a report.
    /// </summary>
    private ValuePlan Checked(ValuePlan value, Member member, XObject at)
    {
        if (member.Key != null && value is SharedValue or ListValue && ContentKeys.Problem(world, member, value.Make(Copy.None)) is { } problem) Report(at, problem);
        return value;
    }

    /// <summary>
    /// Blank text between elements and XML comments pass; CDATA counts as text.
    /// </summary>
    private void NoText(XElement xml)
    {
        foreach (var node in xml.Nodes())
            if (node is XText text && !string.IsNullOrWhiteSpace(text.Value)) Report(text, $"'{text.Value.Trim()}' has no meaning here");
    }

    /// <summary>A hint for a slip of the pen.</summary>
    internal static string Similar(TypeModel model, string name)
    {
        // The first match wins, not the closest: "wid" and "widths" would both lead to "Width",
        // but swapped letters get no hint.
        foreach (var known in model.Names)
            if (string.Equals(known, name, StringComparison.OrdinalIgnoreCase) || known.StartsWith(name, StringComparison.OrdinalIgnoreCase) || name.StartsWith(known, StringComparison.OrdinalIgnoreCase)) return $" (did you mean '{known}'?)";
        return "";
    }

    private void Report(XObject at, string text) => errors.Add(new ContentError(scope.File, TemplateReader.Line(at), text));
}
