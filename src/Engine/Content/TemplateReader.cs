/*
 * Turns the XML of a template or scene into a Blueprint of object and component plans. ReadObject,
 * ReadUse and ReadOwn walk down the elements and build the tree, while ReadComponent only queues
 * the filling of fields. Finish then numbers the tree, runs the queue, and either throws the
 * collected errors together or returns the Blueprint. Errors, queue and counters are never reset,
 * so each template or scene needs a reader of its own.
 */
using System.Xml;
using System.Xml.Linq;

namespace Varnok.Engine;

/// <summary>
/// Reads the XML of a template or scene. First the tree of objects and components is made, templates that it uses
/// included; then the fields are filled, because they may refer to any of them. All faults of a file are reported. Whoever
/// stops it gets an <see cref="OperationCanceledException">exception</see> and nothing that is half read.
/// </summary>
internal sealed class TemplateReader(World world, CancellationToken stop = default)
{
    private readonly List<ContentError> _errors = [];
    /// <summary>
    /// Run in the order of reading, so what a Use or Part writes to a component comes after the
    /// template's own values.
    /// </summary>
    private readonly List<Action> _fields = [];
    /// <summary>Nobody builds so deep: something repeats itself.</summary>
    private const int Deepest = 200;

    /// <summary>
    /// Passed to the field readers and on to the Blueprint. A Use adds nothing here, as its objects
    /// become part of the tree.
    /// </summary>
    private readonly HashSet<string> _templates = [];
    /// <summary>
    /// A template that is used ten times is parsed once, but its plans are built anew for each use,
    /// so a Part changes only its own.
    /// </summary>
    private readonly Dictionary<string, XElement> _files = [];
    /// <summary>
    /// Paths of the templates being read right now, outermost first; a path that turns up again
    /// inside itself is a cycle.
    /// </summary>
    private readonly List<string> _using = [];
    private int _depth;
    private int _objects;
    private int _components;

    /// <summary>Reads a template: one object.</summary>
    public Blueprint ReadTemplate(string path, string file)
    {
        var root = ReadRoot(path, file, null);
        // A null root has left an error behind, so Finish throws and no empty Blueprint comes out.
        return Finish(root == null ? [] : [root]);
    }

    /// <summary>Reads a scene: any number of objects in a Scene element.</summary>
    public Blueprint ReadScene(string file)
    {
        var scope = new ContentScope(world.Content.Shown(file));
        var roots = new List<ObjectPlan>();
        if (Load(file, scope) is { } xml)
        {
            if (xml.Name.LocalName != "Scene") Report(scope, xml, "a scene starts with <Scene>");
            foreach (var attribute in xml.Attributes()) Report(scope, attribute, $"a scene has no '{attribute.Name.LocalName}'");
            foreach (var element in xml.Elements())
            {
                if (ReadObject(element, null, scope, "") is not { } item) continue;
                roots.Add(item);
                scope.Roots.Add(item);
            }
        }

        return Finish(roots);
    }

    private Blueprint Finish(List<ObjectPlan> roots)
    {
        // Numbers come once the tree is whole, since a Use or Part can still add children and
        // components to an object read earlier.
        foreach (var root in roots) Number(root);
        foreach (var field in _fields)
        {
            stop.ThrowIfCancellationRequested();
            field();
        }

        // A template used twice reports its faults twice, with the same file and line.
        if (_errors.Count > 0) throw new ContentException([.. _errors.Distinct()]);
        return new Blueprint(roots, _objects, _components, _templates);
    }

    private ObjectPlan? ReadRoot(string path, string file, ObjectPlan? parent)
    {
        // A scope for each use keeps the names inside a template apart from those of the file that
        // uses it.
        var scope = new ContentScope(world.Content.Shown(file));
        if (Load(file, scope) is not { } xml) return null;
        _using.Add(path);
        var root = ReadObject(xml, parent, scope, Path.GetFileName(path));
        // Taken off before ReadUse reads the children written in the Use element, so these may use
        // the same template again without being a cycle.
        _using.RemoveAt(_using.Count - 1);
        if (root != null) scope.Roots.Add(root);
        return root;
    }

    private XElement? Load(string file, ContentScope scope)
    {
        if (_files.TryGetValue(file, out var known)) return known;
        try
        {
            return _files[file] = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException fault)
        {
            _errors.Add(new ContentError(scope.File, fault.LineNumber, fault.Message));
            return null;
        }
    }

    private ObjectPlan? ReadObject(XElement xml, ObjectPlan? parent, ContentScope scope, string name)
    {
        stop.ThrowIfCancellationRequested();
        // A Use costs two levels, one for itself and one for the root element of its template.
        if (_depth >= Deepest)
        {
            Report(scope, xml, "objects are nested without end");
            return null;
        }

        _depth++;
        try
        {
            return ReadNext(xml, parent, scope, name);
        }
        finally
        {
            _depth--;
        }
    }

    private ObjectPlan? ReadNext(XElement xml, ObjectPlan? parent, ContentScope scope, string name)
    {
        switch (xml.Name.LocalName)
        {
            case "Object" or "Node":
                var item = new ObjectPlan(name, xml.Name.LocalName == "Object", scope, Line(xml)) { Parent = parent };
                if (name.Length == 0 && xml.Attribute("name") == null) Report(scope, xml, "an object needs a name");
                ReadOwn(xml, item, scope, "");
                return item;
            case "Use":
                // The name is not passed on: a template that starts with Use is named after the
                // inner template unless it has a name attribute.
                return ReadUse(xml, parent, scope);
            default:
                Report(scope, xml, $"<{xml.Name.LocalName}> is no object: write Object, Node or Use");
                return null;
        }
    }

    private ObjectPlan? ReadUse(XElement xml, ObjectPlan? parent, ContentScope scope)
    {
        var path = (string?)xml.Attribute("template");
        if (path == null || world.Content.Find(Templates.Folder, path, ".xml") is not { } file)
        {
            Report(scope, xml, path == null ? "<Use> needs a template" : $"there is no template '{path}'");
            return null;
        }

        if (_using.Contains(path))
        {
            Report(scope, xml, $"template '{path}' uses itself");
            return null;
        }

        if (ReadRoot(path, file, parent) is not { } item) return null;
        // The template's root is complete by now, and the Use element writes over it. Names in
        // that element are looked up in the scope of the using file, not in the template's.
        ReadOwn(xml, item, scope, "template");
        return item;
    }

    /// <summary>Puts an element's attributes, components and children on an object.</summary>
    private void ReadOwn(XElement xml, ObjectPlan item, ContentScope scope, string known)
    {
        // Done before this element's attributes are copied, or its own new position would be
        // dropped too.
        if (xml.Attribute("anchors") != null || xml.Attribute("anchorMin") != null)
        {
            // New anchors give the offsets of a used template another meaning.
            foreach (var old in (string[])["anchors", "anchorMin", "anchorMax", "position", "margins", "pivot"]) item.Place.Remove(old);
        }

        foreach (var attribute in xml.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (name == known) continue;
            if (Placement.Knows(name)) item.Place[name] = attribute.Value;
            else ReadFlag(attribute, item, scope);
        }

        // Reads the merged attributes, not just this element's, so the faulty one may come from
        // the used template; the fault then gets the element's line.
        if (item.Placement.Read(item.Place, item.IsRect) is var (wrong, text)) Report(scope, (XObject?)xml.Attribute(wrong) ?? xml, text);
        Text(xml, scope);
        foreach (var element in xml.Elements())
        {
            var kind = element.Name.LocalName;
            if (kind is "Object" or "Node" or "Use")
            {
                if (ReadObject(element, item, scope, "") is { } child) item.Children.Add(child);
            }
            else if (kind == "Part")
            {
                ReadPart(element, item, scope);
            }
            else
            {
                ReadComponent(element, item, scope, replace: known.Length > 0);
            }
        }
    }

    /// <summary>Changes an object inside a used template.</summary>
    private void ReadPart(XElement xml, ObjectPlan item, ContentScope scope)
    {
        var path = (string?)xml.Attribute("path") ?? "";
        var at = item;
        // "panel/title" goes to the child panel and then to its child title. Once a name is not
        // found, the rest of the path is passed over and null remains.
        foreach (var name in path.Split('/')) at = at?.Children.Find(child => child.Name == name);
        if (at == null) Report(scope, xml, $"there is no '{path}' below {item.Path}");
        else ReadOwn(xml, at, scope, "path");
    }

    private void ReadFlag(XAttribute attribute, ObjectPlan item, ContentScope scope)
    {
        switch (attribute.Name.LocalName)
        {
            case "name": item.Name = attribute.Value; break;
            case "tag": item.Tag = attribute.Value; break;
            case "active" when bool.TryParse(attribute.Value, out var active): item.Active = active; break;
            case "layer" when world.Layers.Has(attribute.Value): item.Layer = world.Layers.Index(attribute.Value); break;
            // Reached when the guards above fail, as with "yes" for active, which is no bool.
            case "active" or "layer": Report(scope, attribute, $"'{attribute.Value}' is no value for {attribute.Name.LocalName}"); break;
            default: Report(scope, attribute, $"an object has no '{attribute.Name.LocalName}'"); break;
        }
    }

    private void ReadComponent(XElement xml, ObjectPlan item, ContentScope scope, bool replace)
    {
        if (ContentTypes.Find(xml.Name.LocalName, typeof(Component), out var problem) is not { } type)
        {
            Report(scope, xml, problem);
            return;
        }

        if (type.GetConstructor(Type.EmptyTypes) == null)
        {
            Report(scope, xml, $"{type.Name} cannot be made by a template");
            return;
        }

        // On a Use or Part, the first component of exactly this type gets the values, and one is
        // added only if there is none; on an Object or Node, each element makes a new one.
        var component = replace ? item.Components.Find(c => c.Type == type) : null;
        if (component == null)
        {
            component = new ComponentPlan(type, item);
            item.Components.Add(component);
        }

        _fields.Add(() => new FieldReader(world, scope, _errors, _templates).Read(xml, component));
    }

    /// <summary>
    /// Parents come before children: a root with two components and a child with one give objects 0
    /// and 1 and components 0, 1 and 2. The counters end as the totals that go to the Blueprint.
    /// </summary>
    private void Number(ObjectPlan item)
    {
        item.Slot = _objects++;
        foreach (var component in item.Components) component.Slot = _components++;
        foreach (var child in item.Children) Number(child);
    }

    private void Text(XElement xml, ContentScope scope)
    {
        foreach (var node in xml.Nodes())
            if (node is XText text && !string.IsNullOrWhiteSpace(text.Value)) Report(scope, text, $"'{text.Value.Trim()}' has no meaning here");
    }

    private void Report(ContentScope scope, XObject at, string text) => _errors.Add(new ContentError(scope.File, Line(at), text));

    /// <summary>
    /// Gives 0 for XML that was loaded without LoadOptions.SetLineInfo.
    /// </summary>
    internal static int Line(XObject at) => ((IXmlLineInfo)at).LineNumber;
}
