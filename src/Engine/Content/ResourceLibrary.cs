using System.Xml;
using System.Xml.Linq;

namespace Varnok.Engine;

/// <summary>
/// Content by path and kind: templates, whatever has a registered reader (pictures, sounds), and objects that are written
/// in XML or JSON files below "templates" or "tables". An object is read once and shared.
/// </summary>
public sealed class ResourceLibrary
{
    private static readonly string[] Folders = [Templates.Folder, "tables"];

    private readonly World _world;
    private readonly Dictionary<(Type, string), object> _loaded = [];

    internal ResourceLibrary(World world) => _world = world;

    /// <summary>What stands at the path, or null with an error in the log.</summary>
    public T? Load<T>(string path) where T : class
    {
        try
        {
            if (Find(typeof(T), path) is T found) return found;
            Log.Error($"There is no {typeof(T).Name} '{path}'");
        }
        catch (ContentException fault)
        {
            Log.Error(fault.Message);
        }

        return null;
    }

    /// <summary>All of a kind below a folder, in the order of their paths.</summary>
    public List<T> LoadAll<T>(string folder) where T : class
    {
        var found = new List<T>();
        foreach (var path in Paths(typeof(T), folder))
            if (Load<T>(path) is { } item) found.Add(item);
        return found;
    }

    private IEnumerable<string> Paths(Type type, string folder)
    {
        if (type == typeof(Template)) return _world.Content.List(Templates.Folder, folder, ".xml");
        if (TextValues.FilesOf(type) is var (kind, extensions)) return _world.Content.List(kind, folder, extensions);
        return Folders.SelectMany(top => _world.Content.List(top, folder, ".json", ".xml")).Distinct();
    }

    /// <summary>What stands at the path, or null; a faulty file throws.</summary>
    internal object? Find(Type type, string path)
    {
        if (type == typeof(Template)) return _world.Templates.Find(path);
        if (_loaded.TryGetValue((type, path), out var known)) return known;
        if (TextValues.Knows(type)) return TextValues.TryRead(_world, type, path, out var value) ? value : null;
        foreach (var kind in Folders)
        {
            if (_world.Content.Find(kind, path, ".json", ".xml") is not { } file) continue;
            var made = file.EndsWith(".json", StringComparison.Ordinal) ? JsonByField.ReadFile(_world, type, file) : ReadXml(type, file);
            return _loaded[(type, path)] = made;
        }

        return null;
    }

    private object ReadXml(Type type, string file)
    {
        var scope = new ContentScope(_world.Content.Shown(file));
        XElement xml;
        try
        {
            xml = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException fault)
        {
            throw new ContentException(scope.File, fault.LineNumber, fault.Message);
        }

        if (ContentTypes.Find(xml.Name.LocalName, type, out var problem) is not { } named) throw new ContentException(scope.File, TemplateReader.Line(xml), problem);
        var errors = new List<ContentError>();
        var plan = new FieldReader(_world, scope, errors, []).ReadPlain(named, xml);
        if (errors.Count > 0 || plan == null) throw new ContentException(errors);
        return plan.Make(Copy.None)!;
    }
}
