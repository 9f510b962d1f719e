using System.Reflection;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>What content/NAME/game.json says about a game: its title, first scene, window and code.</summary>
internal sealed class Variant
{
    public const string Standard = "merge";

    public string Title { get; init; } = "";
    public string Scene { get; init; } = "";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>Picture by which the system shows the window.</summary>
    public string? Icon { get; init; }

    /// <summary>The game's main page, where it has pages: what a measurement looks at.</summary>
    public string? Page { get; init; }

    /// <summary>Assemblies whose classes the content names.</summary>
    public string[] Code { get; init; } = [];

    /// <summary>Keys, addresses and ids of this game; its code reads them where it needs them.</summary>
    public Dictionary<string, string> Settings { get; init; } = [];

    /// <summary>Name of the variant's folder.</summary>
    public string Name { get; private set; } = "";

    /// <summary>Set for a game that lies outside the content folder, like the gallery of the tests.</summary>
    public string? Folder { get; private set; }

    public static List<string> All(string content)
    {
        var names = new List<string>();
        foreach (var folder in Directory.EnumerateDirectories(content))
            if (File.Exists(Path.Combine(folder, "game.json"))) names.Add(Path.GetFileName(folder));
        names.Sort(StringComparer.Ordinal);
        return names;
    }

    /// <summary>Finds a variant by its name, or by the path of its folder.</summary>
    public static Variant Open(string content, string nameOrFolder)
    {
        var isPath = nameOrFolder.Contains('/') || nameOrFolder.Contains('\\');
        var folder = isPath ? Path.GetFullPath(nameOrFolder) : Path.Combine(content, nameOrFolder);
        var file = Path.Combine(folder, "game.json");
        if (nameOrFolder.Length == 0 || !File.Exists(file))
            throw new Fault($"There is no variant '{nameOrFolder}'. There are: {string.Join(", ", All(content))}.");
        try
        {
            var variant = JsonByField.Read<Variant>(File.ReadAllText(file), file);
            variant.Name = Path.GetFileName(folder);
            variant.Folder = isPath ? folder : null;
            return variant;
        }
        catch (ContentException fault)
        {
            throw new Fault(fault.Message);
        }
    }

    /// <summary>Points a world at this variant's content and code.</summary>
    public void Prepare(World world)
    {
        foreach (var name in Code) ContentTypes.Register(Assembly.Load(name));
        if (Folder == null) world.Content.Variant = Name;
        else world.Content.Add(Folder);
    }
}
