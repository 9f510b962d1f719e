using System.Text;

namespace Varnok.Engine;

/// <summary>
/// The player's files, by names below one folder that they cannot leave. A file is never half written, and several
/// files that belong together are written all or none, also when the process is killed meanwhile.
/// </summary>
public sealed class GameFiles
{
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    private readonly FileCommit _commit;

    /// <summary>Called before every change that a commit makes on the disk, so that a test can break off there.</summary>
    public Action? BeforeCommitStep { set => _commit.BeforeStep = value; }

    /// <summary>Opens the folder, makes it where it is missing, and brings an interrupted commit to its end.</summary>
    public GameFiles(string folder, string contentFolder)
    {
        Folder = Path.GetFullPath(folder);
        ContentFolder = contentFolder;
        Directory.CreateDirectory(Folder);
        _commit = new FileCommit(Folder);
        _commit.Recover();
    }

    /// <summary>Folder of the player's files.</summary>
    public string Folder { get; }

    /// <summary>Folder of what ships with the game.</summary>
    public string ContentFolder { get; }

    /// <summary>
    /// Something could not be written, with the fault; told on the game's thread. Whoever asked for it hears of it too, and
    /// it is tried again together with what is written next.
    /// </summary>
    public event Action<Exception>? Failed;

    /// <summary>Whole path of a file of the player's. A name that leads out of the folder is refused.</summary>
    public string PathOf(string name)
    {
        var path = Inside(name);
        WorkLog.Begin();
        _commit.Settle(path);
        WorkLog.End("waits for the writer before", name);
        return path;
    }

    private string Inside(string name)
    {
        var path = Path.GetFullPath(Path.Combine(Folder, name));
        var inside = path.StartsWith(Path.TrimEndingDirectorySeparator(Folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal);
        if (!inside || FileCommit.IsOwn(Path.GetRelativePath(Folder, path)))
            throw new ArgumentException($"'{name}' is no name for a file of the player's");
        return path;
    }

    public bool Exists(string name) => File.Exists(PathOf(name));

    /// <summary>The whole text, or null where there is no such file.</summary>
    public string? Read(string name)
    {
        var path = PathOf(name);
        return File.Exists(path) ? File.ReadAllText(path, Utf8) : null;
    }

    /// <summary>Replaces the whole text; folders are made as needed.</summary>
    public void Write(string name, string text) => WriteBytes(name, Utf8.GetBytes(text));

    public void WriteBytes(string name, ReadOnlySpan<byte> content)
    {
        var path = PathOf(name);
        _commit.Forget(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = path + ".new";
        WorkLog.Begin();
        FileCommit.WriteFlushed(beside, content);
        File.Move(beside, path, overwrite: true);
        WorkLog.End("writes", name);
    }

    /// <summary>
    /// Writes all these files or none of them: what belongs together is never seen in two states. Another thread waits for
    /// the disk; commits reach it in their order, and whoever reads one of the files gets what was written last.
    /// </summary>
    /// <param name="files">Texts by the names of their files.</param>
    /// <param name="failed">Called in a later frame if they could not be written.</param>
    public void Commit(IReadOnlyDictionary<string, string> files, Action? failed = null)
    {
        if (files.Count == 0) return;
        var contents = new Dictionary<string, byte[]>(files.Count);
        foreach (var (name, text) in files) contents[Inside(name)] = Utf8.GetBytes(text);
        _commit.Write(contents, failed);
    }

    /// <summary>Removes a file; harmless where there is none.</summary>
    public void Delete(string name)
    {
        var path = PathOf(name);
        _commit.Forget(path);
        if (File.Exists(path)) File.Delete(path);
    }

    /// <summary>Waits until everything that was written is on the disk; for the end of the game.</summary>
    public void Settle()
    {
        _commit.Settle();
        TellFailures();
    }

    /// <summary>Between two frames: tells what could not be written meanwhile.</summary>
    internal void TellFailures()
    {
        if (_commit.TellFailures() is not { } fault) return;
        Log.Error(fault.Message);
        Failed?.Invoke(fault);
    }

    /// <summary>Renames a file, over one that has the new name.</summary>
    public void Move(string name, string newName)
    {
        var source = PathOf(name);
        var target = PathOf(newName);
        _commit.Forget(source);
        _commit.Forget(target);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.Move(source, target, overwrite: true);
    }

    /// <summary>Names of the files in a folder of the player's, sorted; the empty name is the folder itself.</summary>
    public List<string> List(string folder = "", string pattern = "*")
    {
        var path = folder.Length == 0 ? Folder : PathOf(folder);
        var names = new List<string>();
        _commit.Wait();
        if (!Directory.Exists(path)) return names;
        foreach (var file in Directory.EnumerateFiles(path, pattern))
        {
            var name = Path.GetRelativePath(Folder, file).Replace(Path.DirectorySeparatorChar, '/');
            if (!name.EndsWith(".new", StringComparison.Ordinal) && !FileCommit.IsOwn(name)) names.Add(name);
        }

        names.Sort(StringComparer.Ordinal);
        return names;
    }
}
