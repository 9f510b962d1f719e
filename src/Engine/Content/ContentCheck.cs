using System.Text.Json;

namespace Varnok.Engine;

/// <summary>
/// Loads every scene, template, table, text, picture and sound that a game can reach and reports all faults with file and line. No
/// object is made, so nothing of the game runs.
/// </summary>
public static class ContentCheck
{
    private static readonly List<Action<World, List<ContentError>>> Rules = [];
    private static readonly List<Func<Component, IEnumerable<string>>> ComponentRules = [PlacementCheck.Look];
    private static readonly Dictionary<string, Func<World, Func<string, bool>>> Keys = [];

    /// <summary>Adds a check that only a later layer can make, for example of its texts. It reports into the list.</summary>
    public static void AddRule(Action<World, List<ContentError>> rule)
    {
        if (!Rules.Contains(rule)) Rules.Add(rule);
    }

    /// <summary>Adds a check that looks at each component of each template and scene as it is made, and says what is wrong with it.</summary>
    public static void AddRule(Func<Component, IEnumerable<string>> rule)
    {
        if (!ComponentRules.Contains(rule)) ComponentRules.Add(rule);
    }

    /// <summary>
    /// Tells which names of a kind exist, for fields with a <see cref="ContentKeyAttribute"/> that only a check looks at:
    /// given the world, it answers how to look them up.
    /// </summary>
    public static void AddKeys(string kind, Func<World, Func<string, bool>> exists) => Keys[kind] = exists;

    /// <summary>Checks the game that the world is set to. The result is in stable order, without repetitions.</summary>
    public static List<ContentError> Run(World world)
    {
        var errors = new List<ContentError>();
        var heard = new List<string>();
        var file = "";
        var texts = new TextsCheck(world, errors);
        ContentKeys.Register("text", (_, key) => texts.Has(key));
        foreach (var (kind, names) in Keys)
        {
            var exists = names(world);
            ContentKeys.Register(kind, (_, key) => exists(key));
        }

        Log.Written += Hear;
        try
        {
            foreach (var path in world.Content.List(Templates.Folder, "", ".xml")) Try(Templates.Folder, path, [".xml"], () => CheckTemplate(world, path, errors));
            foreach (var path in world.Scenes.All) Try(SceneLibrary.Folder, path, [".xml"], () => world.Scenes.Read(path).Check(world, static component => [.. Problems(component), .. PlacementCheck.LookInScene(component)], errors));
            foreach (var (type, (folder, extensions)) in TextValues.AllFiles)
                foreach (var path in world.Content.List(folder, "", extensions)) Try(folder, path, extensions, () => CheckFile(world, type, path));
            foreach (var folder in (string[])["tables", Templates.Folder])
                foreach (var path in world.Content.List(folder, "", ".json")) Try(folder, path, [".json"], () => CheckJson(world, folder, path));
            foreach (var path in world.Content.List("tables", "", ".xml")) Try("tables", path, [".xml"], () => world.Resources.Find(typeof(object), path));
            file = "layers.json";
            Guard(world.Layers.Refresh);
            file = "input.json";
            Guard(world.Input.Refresh);
            file = "content";
            foreach (var rule in Rules) Guard(() => rule(world, errors));
        }
        finally
        {
            Log.Written -= Hear;
            ContentKeys.Register("text", null);
            foreach (var kind in Keys.Keys) ContentKeys.Register(kind, null);
        }

        return [.. errors.Distinct().OrderBy(static e => e.File, StringComparer.Ordinal).ThenBy(static e => e.Line)];

        void Try(string folder, string path, string[] extensions, Action check)
        {
            file = world.Content.Shown(world.Content.Find(folder, path, extensions)!);
            Guard(check);
        }

        void Guard(Action check)
        {
            var before = errors.Count;
            heard.Clear();
            try
            {
                check();
            }
            catch (ContentException fault)
            {
                errors.AddRange(fault.Errors);
            }
            catch (Exception fault)
            {
                errors.Add(new ContentError(file, 0, fault.Message));
            }

            // What a file names and does not find has its line already.
            if (errors.Count == before) errors.AddRange(heard.Take(1).Select(text => new ContentError(file, 0, text)));
        }

        void Hear(LogLine line)
        {
            if (line.Level == LogLevel.Error) heard.Add(line.Text);
        }
    }

    private static void CheckFile(World world, Type type, string path)
    {
        if (type == typeof(Model)) world.Models.Read(path, world.Content.Find(Models.Folder, path, ".xml")!);
        else if (TextValues.TryRead(world, type, path, out var value) && value is Sprite sprite) SvgCheck.Draw(sprite.File, sprite.Size.X);
    }

    private static IEnumerable<string> Problems(Component component) => ComponentRules.SelectMany(rule => rule(component));

    private static void CheckTemplate(World world, string path, List<ContentError> errors)
    {
        // A file with one object of a class is a configuration, not something to copy.
        if (world.Templates.IsTemplate(path)) world.Templates.Get(path).Check(world, Problems, errors);
        else world.Resources.Find(typeof(object), path);
    }

    /// <summary>Of two rows with one id nobody would find the first.</summary>
    private static void CheckIds(JsonPart part, string file, byte[] utf8)
    {
        var ids = new HashSet<string>();
        foreach (var item in part.Items)
        {
            if (item.Fields.Find(static field => field.Key == "id").Value is { Text: { Length: > 0 } id } named && !ids.Add(id))
                throw new ContentException(file, JsonPart.LineOf(utf8, named.Offset), $"another one of the list has the id '{id}' too");
            CheckIds(item, file, utf8);
        }

        foreach (var (_, value) in part.Fields) CheckIds(value, file, utf8);
    }

    private static void CheckJson(World world, string folder, string path)
    {
        var file = world.Content.Find(folder, path, ".json")!;
        var utf8 = File.ReadAllBytes(file);
        var whole = JsonPart.Parse(utf8, world.Content.Shown(file));
        if (folder == "tables") CheckIds(whole, world.Content.Shown(file), utf8);

        // Without a kind only the code that reads the file knows its class; a rule of that layer checks it.
        if (whole.Type != JsonTokenType.StartObject || whole.Fields.Find(static f => f.Key == "kind").Value is not { } kind) return;
        var type = ContentTypes.Find(kind.Text, typeof(object), out var problem) ?? throw new ContentException(world.Content.Shown(file), 1, problem);
        JsonByField.ReadFile(world, type, file);
    }
}
