using System.Security.Cryptography;
using System.Text;

namespace Varnok.Engine;

/// <summary>
/// Writes several files all or none. All of them go into one journal first; renaming that into place is the one moment at
/// which the commit counts, and the only one at which the game waits for the disk. Then each file is replaced. The journal
/// stays until they are on the disk too, which another thread sees to, and a start that finds one replaces them again.
/// </summary>
internal sealed class FileCommit(string folder)
{
    private const string Prepared = ".commit.new";
    private const string Ready = ".commit";

    private readonly string _prepared = Path.Combine(folder, Prepared);
    private readonly string _ready = Path.Combine(folder, Ready);
    private readonly HashSet<string> _unsettled = [];
    private Task _settling = Task.CompletedTask;

    /// <summary>Called before every single change on the disk; a test breaks off there.</summary>
    internal Action? BeforeStep;

    /// <summary>True for names that this class and the lock keep for themselves.</summary>
    public static bool IsOwn(string name)
    {
        var first = name.Split('/', '\\')[0];
        return first is Prepared or Ready or DataLock.FileName;
    }

    public void Write(IReadOnlyList<(string Name, byte[] Content)> files)
    {
        // A commit that broke off after it counted (a full disk, a file held open) comes first.
        Settle();
        BeforeStep?.Invoke();
        WriteFlushed(_prepared, Pack(files));
        BeforeStep?.Invoke();
        File.Move(_prepared, _ready, overwrite: true);
        foreach (var (name, _) in files) _unsettled.Add(Path.Combine(folder, name));
        if (BeforeStep != null) Replace(files);
        else _settling = Task.Run(() => Replace(files));
    }

    /// <summary>Brings an interrupted commit to its end if it counted, and forgets it if not.</summary>
    public void Recover()
    {
        File.Delete(_prepared);
        if (!File.Exists(_ready)) return;
        if (Unpack(File.ReadAllBytes(_ready)) is not { } files)
        {
            File.Move(_ready, _ready + ".damaged", overwrite: true);
            Log.Error($"The journal of the last save can't be read and was set aside as {Ready}.damaged");
            return;
        }

        Replace(files);
    }

    /// <summary>Waits until the files of the last commit are in their places.</summary>
    public void Settle()
    {
        Task.WaitAny(_settling);
        if (_unsettled.Count > 0 && File.Exists(_ready)) Recover();
        _unsettled.Clear();
    }

    /// <summary>The same before one of these files is looked at or changed.</summary>
    public void Settle(string path)
    {
        if (_unsettled.Contains(path)) Settle();
    }

    /// <summary>Writes a file that is not in its place yet. One that cannot be written whole leaves nothing behind.</summary>
    public static void WriteFlushed(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            // Without a buffer, so that the failure comes here and not when the file is closed.
            using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        catch (IOException fault)
        {
            File.Delete(path);
            throw new IOException($"The game cannot be saved. {fault.Message}", fault);
        }
    }

    private void Replace(IReadOnlyList<(string Name, byte[] Content)> files)
    {
        foreach (var (name, content) in files)
        {
            var target = Path.Combine(folder, name);
            BeforeStep?.Invoke();
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            WriteFlushed(target + ".new", content);
            BeforeStep?.Invoke();
            File.Move(target + ".new", target, overwrite: true);
        }

        BeforeStep?.Invoke();
        File.Delete(_ready);
    }

    private static byte[] Pack(IReadOnlyList<(string Name, byte[] Content)> files)
    {
        using var buffer = new MemoryStream();
        using var writer = new BinaryWriter(buffer, Encoding.UTF8);
        writer.Write(files.Count);
        foreach (var (name, content) in files)
        {
            writer.Write(name);
            writer.Write(content.Length);
            writer.Write(content);
        }

        var packed = buffer.ToArray();
        return [.. SHA256.HashData(packed), .. packed];
    }

    /// <summary>The files of a journal, or null if it is not as it was written.</summary>
    private static List<(string Name, byte[] Content)>? Unpack(byte[] journal)
    {
        const int hash = SHA256.HashSizeInBytes;
        if (journal.Length <= hash || !SHA256.HashData(journal.AsSpan(hash)).AsSpan().SequenceEqual(journal.AsSpan(0, hash))) return null;
        using var reader = new BinaryReader(new MemoryStream(journal, hash, journal.Length - hash), Encoding.UTF8);
        var files = new List<(string, byte[])>();
        for (var left = reader.ReadInt32(); left > 0; left--) files.Add((reader.ReadString(), reader.ReadBytes(reader.ReadInt32())));
        return files;
    }
}
