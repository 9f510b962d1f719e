using System.Globalization;
using System.IO.Compression;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// An opened bundle: a zip of content files, which holds data and no code. Scenes lie in "Assets/Varnok/_Scenes/", all
/// else in "Assets/Varnok/_AssetBundles/"; names are compared without regard to case. It is unpacked into the player's
/// folder, where its content is found below "bundles/" and the bundle's name, so it never hides the game's own.
/// </summary>
public sealed class AssetBundle
{
    public const string ScenesFolder = "Assets/Varnok/_Scenes/";
    public const string AssetsFolder = "assets/varnok/_assetbundles/";
    private const string IndexFile = "index.txt";

    /// <summary>The most bytes that a bundle may have when it is unpacked: a small file can hold endless zeros.</summary>
    private const long MostBytes = 1L << 29;

    /// <summary>Where the engine looks for the files of an extension, and the extension that it knows them by.</summary>
    private static readonly Dictionary<string, (string Kind, string Extension)> Kinds = new()
    {
        [".prefab"] = ("templates", ".xml"),
        [".xml"] = ("templates", ".xml"),
        [".json"] = ("tables", ".json"),
        [".svg"] = ("pictures", ".svg"),
        [".wav"] = ("sounds", ".wav"),
        [".ogg"] = ("sounds", ".ogg"),
    };

    private readonly World _world;
    private readonly string _below;
    private readonly Dictionary<string, string> _paths = new(StringComparer.OrdinalIgnoreCase);

    private AssetBundle(World world, string below)
    {
        _world = world;
        _below = below;
    }

    private AssetBundle(World world, string folder, string below) : this(world, below)
    {
        foreach (var line in File.ReadLines(Path.Combine(folder, IndexFile)))
            if (line.Split('|') is [var name, var path]) _paths[name] = path;
        ScenePaths = [.. _paths.Keys.Where(IsScene)];
        if (!world.Content.Folders.Contains(folder)) world.Content.Add(folder);
    }

    /// <summary>The full names of the bundle's scenes.</summary>
    public string[] ScenePaths { get; private init; } = [];

    /// <summary>
    /// Opens a bundle file; null where there is none. A file that is broken or no bundle is refused with an error, and
    /// what was opened under its name before stays in use.
    /// </summary>
    public static AssetBundle? Open(World world, string file)
    {
        var info = new FileInfo(file);
        if (!info.Exists) return null;
        var name = Path.GetFileNameWithoutExtension(file).ToLowerInvariant();
        var below = "bundles/" + name;
        var home = Path.GetFullPath(Path.Combine(world.Device.DataFolder, "assetbundles", ".open", name));
        var folder = Path.Combine(home, string.Create(CultureInfo.InvariantCulture, $"{info.Length:x}-{info.LastWriteTimeUtc.Ticks:x}"));
        try
        {
            if (!Directory.Exists(folder)) Unpack(file, folder, below);
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The bundle '{file}' is refused: {fault.Message}");
            if (Directory.Exists(folder + ".new")) Directory.Delete(folder + ".new", recursive: true);
            if (!Directory.Exists(home) || Directory.GetDirectories(home) is not [var earlier, ..]) return null;
            folder = earlier;
        }

        return new AssetBundle(world, folder, below);
    }

    /// <summary>
    /// A bundle that ships with the game: the content below "bundles/" and its name, as it would be unpacked. Null where
    /// there is none.
    /// </summary>
    public static AssetBundle? Shipped(World world, string name)
    {
        var below = "bundles/" + name;
        var bundle = new AssetBundle(world, below) { ScenePaths = [.. Names("scenes", ".xml").Select(static scene => $"{ScenesFolder}{scene}.xml")] };
        foreach (var scene in bundle.ScenePaths) bundle._paths[scene] = $"{below}/{scene[ScenesFolder.Length..^4]}";
        foreach (var (extension, place) in Kinds)
            foreach (var asset in Names(place.Kind, place.Extension)) bundle._paths[AssetsFolder + asset + extension] = $"{below}/{asset}";
        return bundle._paths.Count > 0 ? bundle : null;

        // What came by download earlier lies in the player's folder and has a version of its own.
        IEnumerable<string> Names(string kind, string extension) => world.Content.List(kind, below, extension)
            .Where(path => world.Content.Find(kind, path, extension)?.StartsWith(world.Device.DataFolder, StringComparison.Ordinal) == false)
            .Select(path => path[(below.Length + 1)..]);
    }

    /// <summary>Whether a file is a whole bundle; what is wrong with it is logged.</summary>
    public static bool IsBundle(string file)
    {
        try
        {
            using var zip = ZipFile.OpenRead(file);
            foreach (var entry in zip.Entries)
                if (!entry.FullName.EndsWith('/')) Place(entry.FullName);
            return zip.Entries.Count > 0;
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"The bundle '{file}' is refused: {fault.Message}");
            return false;
        }
    }

    /// <summary>Reads a scene of the bundle in the background; it replaces the present one.</summary>
    public void LoadScene(string fullName) => _world.Scenes.LoadInBackground(_paths[fullName]);

    public bool Contains(string fullName) => _paths.ContainsKey(fullName);

    /// <summary>An asset by its full name, or null.</summary>
    public T? Load<T>(string fullName) where T : class =>
        _paths.TryGetValue(fullName, out var path) ? _world.Resources.Load<T>(path) : null;

    public T[] LoadAll<T>() where T : class => [.. _world.Resources.LoadAll<T>(_below)];

    private static bool IsScene(string name) => name.StartsWith(ScenesFolder, StringComparison.OrdinalIgnoreCase);

    /// <summary>Unpacks beside the target and moves the whole into place, so that a half unpacked bundle is never seen.</summary>
    private static void Unpack(string file, string folder, string below)
    {
        var work = folder + ".new";
        if (Directory.Exists(work)) Directory.Delete(work, recursive: true);
        Directory.CreateDirectory(work);
        var index = new List<string>();
        var room = MostBytes;
        using (var zip = ZipFile.OpenRead(file))
        {
            foreach (var entry in zip.Entries)
            {
                if (entry.FullName.EndsWith('/')) continue;
                var (kind, path, extension) = Place(entry.FullName);
                var target = Path.GetFullPath(Path.Combine(work, kind, below, path + extension));
                if (!target.StartsWith(work + Path.DirectorySeparatorChar, StringComparison.Ordinal) || path.Split('/').Contains(".."))
                    throw new InvalidDataException($"'{entry.FullName}' leads out of its folder");
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                using (var content = entry.Open())
                using (var unpacked = File.Create(target)) room = Copy(content, unpacked, room);
                index.Add($"{entry.FullName}|{below}/{path}");
            }
        }

        if (index.Count == 0) throw new InvalidDataException("it is empty");
        File.WriteAllLines(Path.Combine(work, IndexFile), index);
        var earlier = Directory.GetDirectories(Path.GetDirectoryName(folder)!).Where(other => other != work).ToList();
        Directory.Move(work, folder);
        foreach (var old in earlier) Directory.Delete(old, recursive: true);
    }

    /// <summary>The room that is left after it. What the zip says of its sizes need not be true.</summary>
    private static long Copy(Stream from, Stream to, long room)
    {
        var buffer = new byte[81920];
        while (from.Read(buffer) is var count and > 0)
        {
            if ((room -= count) < 0) throw new InvalidDataException("it is too large when unpacked");
            to.Write(buffer, 0, count);
        }

        return room;
    }

    private static (string Kind, string Path, string Extension) Place(string name)
    {
        var extension = Path.GetExtension(name).ToLowerInvariant();
        var bare = name[..^extension.Length].ToLowerInvariant();
        if (name.Contains('|') || name.Contains('\\') || name.Any(char.IsControl) || Path.GetFileNameWithoutExtension(name).Length == 0 || !Kinds.TryGetValue(extension, out var place)) throw new InvalidDataException($"'{name}' is no content");
        if (IsScene(name) && place.Extension == ".xml") return ("scenes", bare[ScenesFolder.Length..], ".xml");
        if (!name.StartsWith(AssetsFolder, StringComparison.OrdinalIgnoreCase)) throw new InvalidDataException($"'{name}' lies in no known folder");
        return (place.Kind, bare[AssetsFolder.Length..], place.Extension);
    }
}
