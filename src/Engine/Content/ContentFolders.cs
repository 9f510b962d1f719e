namespace Varnok.Engine;

/// <summary>
/// Where content files lie: the running game's folder comes first, then those that it builds on, then what all games share. Paths are written
/// with slashes and without extension.
/// </summary>
public sealed class ContentFolders
{
    public const string Common = "common";

    private readonly string _root;
    private readonly List<string> _added = [];
    private readonly List<string> _folders = [];
    private string[] _games = [];

    internal ContentFolders(string root)
    {
        _root = root;
        Refresh();
    }

    /// <summary>Full paths of the folders, in the order in which they are searched.</summary>
    public IReadOnlyList<string> Folders => _folders;

    /// <summary>Searches the folders of a game and of those that it builds on, in this order, before the common content.</summary>
    public void Use(params IEnumerable<string> games)
    {
        _games = [.. games];
        Refresh();
    }

    /// <summary>Searches one more folder before all others.</summary>
    public void Add(string folder)
    {
        _added.Insert(0, Path.GetFullPath(folder));
        Refresh();
    }

    /// <summary>Grows when other folders are searched than before: tells what keeps found files.</summary>
    internal int Version { get; private set; }

    /// <summary>The file of a path below "templates", "pictures" and so on, or null; the first extension that exists wins.</summary>
    public string? Find(string kind, string path, params ReadOnlySpan<string> extensions)
    {
        if (!IsInside(path)) return null;
        foreach (var folder in _folders)
        {
            var start = Path.Combine(folder, kind, path);
            foreach (var extension in extensions)
                if (File.Exists(start + extension)) return start + extension;
        }

        return null;
    }

    /// <summary>All paths below a folder, sub-folders included, in stable order and each once.</summary>
    public List<string> List(string kind, string below, params ReadOnlySpan<string> extensions)
    {
        var found = new SortedSet<string>(StringComparer.Ordinal);
        if (!IsInside(below)) return [];
        foreach (var folder in _folders)
        {
            var top = Path.Combine(folder, kind);
            var start = Path.Combine(top, below);
            if (!Directory.Exists(start)) continue;
            foreach (var file in Directory.EnumerateFiles(start, "*", SearchOption.AllDirectories))
                if (extensions.Contains(Path.GetExtension(file)))
                    found.Add(Path.ChangeExtension(Path.GetRelativePath(top, file), null).Replace('\\', '/'));
        }

        return [.. found];
    }

    /// <summary>A file's name as errors show it: from the content folder on.</summary>
    public string Shown(string file)
    {
        var shown = Path.GetRelativePath(_root, file);
        return shown.StartsWith("..", StringComparison.Ordinal) ? file : shown.Replace('\\', '/');
    }

    /// <summary>The folder that ships with the game: beside the program, or above it in a source tree.</summary>
    public static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            var content = Path.Combine(at.FullName, "content");
            if (Directory.Exists(Path.Combine(content, Common))) return content;
        }

        throw new DirectoryNotFoundException("The folder 'content' with the game's scenes, texts and pictures is missing beside the program.");
    }

    private static bool IsInside(string path) => !Path.IsPathRooted(path) && !path.Split('/', '\\').Contains("..");

    private void Refresh()
    {
        Version++;
        _folders.Clear();
        _folders.AddRange(_added);
        foreach (var game in _games) _folders.Add(Path.Combine(_root, game));
        _folders.Add(Path.Combine(_root, Common));
    }
}
