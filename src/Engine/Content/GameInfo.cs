using System.Reflection;

namespace Varnok.Engine;

/// <summary>What content/NAME/game.json says about a game: its title, first scene, window and code, and the games that it builds on.</summary>
public sealed class GameInfo
{
    private const string FileName = "game.json";

    /// <summary>Name of the game and of its window. Without one the folder is no game, only something that games build on.</summary>
    public string Title { get; init; } = "";

    public string Scene { get; init; } = "Start";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>Picture by which the system shows the window.</summary>
    public string? Icon { get; init; }

    /// <summary>The game's main page, where it has pages: what a measurement looks at.</summary>
    public string? Page { get; init; }

    /// <summary>Assemblies whose classes the content names; those of the games below come by themselves.</summary>
    public string[] Code { get; init; } = [];

    /// <summary>Games whose content and code this one builds on. A file of its own hides theirs of the same name.</summary>
    public string[] Uses { get; init; } = [];

    /// <summary>Keys, addresses and ids of this game; its code reads them where it needs them.</summary>
    public Dictionary<string, string> Settings { get; init; } = [];

    /// <summary>Name of the game's folder.</summary>
    public string Name { get; private set; } = "";

    public string Folder { get; private set; } = "";

    /// <summary>This game, then all that it builds on: each before what it builds on itself.</summary>
    public IReadOnlyList<GameInfo> Layers { get; private set; } = [];

    /// <summary>Names of the games in a content folder.</summary>
    public static List<string> All(string content)
    {
        var names = new List<string>();
        foreach (var folder in Directory.EnumerateDirectories(content))
            if (File.Exists(Path.Combine(folder, FileName)) && Read(folder).Title.Length > 0) names.Add(Path.GetFileName(folder));
        names.Sort(StringComparer.Ordinal);
        return names;
    }

    /// <summary>Finds a game by its name, or by the path of its folder, which may lie anywhere.</summary>
    public static GameInfo Find(string nameOrFolder, string? content = null)
    {
        content ??= ContentFolders.FindRoot();
        var isPath = nameOrFolder.Contains('/') || nameOrFolder.Contains('\\');
        var folder = isPath ? Path.TrimEndingDirectorySeparator(Path.GetFullPath(nameOrFolder)) : Path.Combine(content, nameOrFolder);
        if (nameOrFolder.Length == 0 || !File.Exists(Path.Combine(folder, FileName)))
            throw new DirectoryNotFoundException($"There is no game '{nameOrFolder}'. There are: {string.Join(", ", All(content))}.");

        var game = Read(folder);
        var layers = new List<GameInfo>();
        game.AddTo(layers, content, [folder]);
        layers.Reverse();
        game.Layers = layers;
        return game;
    }

    /// <summary>Lets content name the classes of this game and of those that it builds on.</summary>
    internal void RegisterCode()
    {
        foreach (var layer in Layers)
            foreach (var name in layer.Code) ContentTypes.Register(Assembly.Load(name));
    }

    private static GameInfo Read(string folder)
    {
        var file = Path.Combine(folder, FileName);
        var game = JsonByField.Read<GameInfo>(File.ReadAllText(file), $"{Path.GetFileName(folder)}/{FileName}");
        game.Folder = folder;
        game.Name = Path.GetFileName(folder);
        return game;
    }

    /// <summary>From the lowest layer up, so that a game below two others comes after both when the list is turned.</summary>
    private void AddTo(List<GameInfo> layers, string content, string[] above)
    {
        foreach (var name in Uses.Reverse())
        {
            var folder = Path.Combine(content, name);
            if (above.Contains(folder)) throw new ContentException($"{Name}/{FileName}", 0, $"'{name}' builds on this game already");
            if (!File.Exists(Path.Combine(folder, FileName))) throw new ContentException($"{Name}/{FileName}", 0, $"there is no game '{name}' to build on");
            if (!layers.Exists(layer => layer.Folder == folder)) Read(folder).AddTo(layers, content, [.. above, folder]);
        }

        layers.Add(this);
    }
}
