using System.Text;

namespace Varnok.Engine;

/// <summary>
/// The player's files, by names below one folder that they cannot leave. A file is never half written, and several
/// files that belong together are written all or none, also when the process is killed meanwhile.
/// </summary>
public sealed class GameFiles
{
    private const int SecondsToNextTry = 10;

    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    private readonly FileCommit _commit;
    private double _nextTry;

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
    /// Something could not be saved, with the fault; told on the game's thread at each try. Nobody has to hand it over again.
    /// </summary>
    public event Action<Exception>? Failed;

    /// <summary>Another number than before means that everything could be written meanwhile.</summary>
    public int Written => _commit.Written;

    /// <summary>False if the game has ended without its last save.</summary>
    public bool IsSaved { get; private set; } = true;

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
        if (!_commit.IsInside(path) || FileCommit.IsOwn(Path.GetRelativePath(Folder, path)))
            throw new ArgumentException($"'{name}' is no name for a file of the player's");
        return path;
    }

    public bool Exists(string name) => Inside(name) is var path && (_commit.Find(path) != null || File.Exists(path));

    /// <summary>The whole text, or null where there is no such file.</summary>
    public string? Read(string name)
    {
        var path = Inside(name);
        if (_commit.Find(path) is { } content) return Utf8.GetString(content);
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
    /// Writes all these files, texts by their names, or none of them: what belongs together is never seen in two states.
    /// Another thread waits for the disk and tries until they are there; whoever reads one gets what was written last.
    /// </summary>
    public void Commit(IReadOnlyDictionary<string, string> files)
    {
        if (files.Count == 0) return;
        var contents = new Dictionary<string, byte[]>(files.Count);
        foreach (var (name, text) in files) contents[Inside(name)] = Utf8.GetBytes(text);
        _commit.Write(contents);
    }

    /// <summary>Removes a file; harmless where there is none.</summary>
    public void Delete(string name)
    {
        var path = PathOf(name);
        _commit.Forget(path);
        if (File.Exists(path)) File.Delete(path);
    }

    /// <summary>
    /// For the end of the game: waits until everything that was written is on the disk. A slow one is waited for, but not one
    /// on which nothing has happened for so many seconds.
    /// </summary>
    public void Settle(double patience = 60)
    {
        var hangs = !_commit.Settle(patience);
        TellFailure();
        IsSaved = _commit.IsSaved;
        if (hangs && !IsSaved) Log.Error($"The last save isn't written: the disk with {Folder} does not answer.");
    }

    /// <summary>Between two frames: tells what could not be written meanwhile, and every few seconds has it tried again.</summary>
    internal void Step(double now)
    {
        if (now >= _nextTry)
        {
            _nextTry = now + SecondsToNextTry;
            _commit.Resume();
        }

        TellFailure();
    }

    private void TellFailure()
    {
        if (_commit.TakeFailure() is not var (fault, isSaved)) return;
        Log.Error(isSaved ? fault.Message : $"The game cannot be saved. {fault.Message}");
        if (!isSaved) Failed?.Invoke(fault);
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
