using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Varnok.Engine;

/// <summary>
/// Writes several files all or none, on a thread of its own and in the order in which they came. All of them go into one
/// journal first; renaming that into place is the one moment at which the commit counts. Then each file is replaced. The
/// journal stays until they are on the disk too, and a start that finds one replaces them again. Where a file can't be
/// replaced, the next journal takes it over, together with what came since.
/// </summary>
internal sealed class FileCommit(string folder)
{
    private const string Prepared = ".commit.new";
    private const string Ready = ".commit";
    private const int LookMilliseconds = 100;

    private readonly string _prepared = Path.Combine(folder, Prepared);
    private readonly string _ready = Path.Combine(folder, Ready);

    private readonly Lock _gate = new();
    private readonly ConcurrentQueue<(Exception Fault, bool IsSaved)> _failures = new();

    /// <summary>
    /// What no journal holds yet, by whole path. Several commits may have come together here, also with one that failed: what
    /// came later may build on it.
    /// </summary>
    private readonly Dictionary<string, byte[]> _waiting = [];

    /// <summary>What the journal on the disk holds: it counts, and is on the way to its places.</summary>
    private Dictionary<string, byte[]> _written = [];
    private Task _writer = Task.CompletedTask;
    private volatile int _steps;

    /// <summary>The game ends: what no journal holds yet goes before what has one.</summary>
    private volatile bool _isEnding;

    /// <summary>Called before every single change on the disk; a test breaks off there.</summary>
    internal Action? BeforeStep;

    /// <summary>Grows each time the writer has done all that it had in hand.</summary>
    public int Written { get; private set; }

    /// <summary>Everything counts, so the next start has it, whether or not it is in its places.</summary>
    public bool IsSaved
    {
        get
        {
            lock (_gate) return _waiting.Count == 0;
        }
    }

    /// <summary>True for names that this class and the lock keep for themselves.</summary>
    public static bool IsOwn(string name)
    {
        var first = name.Split('/', '\\')[0];
        return first is Prepared or Ready or DataLock.FileName or DataLock.OwnerName;
    }

    /// <summary>Whether a whole path lies below the folder.</summary>
    public bool IsInside(string path) => path.StartsWith(Path.TrimEndingDirectorySeparator(folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>Hands files to the writer, which tries until they are written.</summary>
    public void Write(Dictionary<string, byte[]> files)
    {
        lock (_gate)
            foreach (var (path, content) in files) _waiting[path] = content;
        if (BeforeStep == null) Resume();
        else WriteNext();
    }

    /// <summary>Has the writer go on if anything is left lying: the disk was full, another program held a file open.</summary>
    public void Resume()
    {
        lock (_gate)
            if (_writer.IsCompleted && (_waiting.Count > 0 || _written.Count > 0)) _writer = Task.Run(WriteAll);
    }

    /// <summary>
    /// At the start: brings an interrupted commit to its end if it counted, and forgets it if not. Where its files can't reach
    /// their places yet, they are read from here, and the writer tries again.
    /// </summary>
    public void Recover()
    {
        File.Delete(_prepared);
        if (!File.Exists(_ready)) return;
        try
        {
            _written = Unpack(File.ReadAllBytes(_ready));
        }
        catch (Exception broken) when (broken is IOException or UnauthorizedAccessException or ArgumentException or FormatException)
        {
            // Also one that the disk or its owner keeps to itself: it would refuse every start.
            File.Move(_ready, _ready + ".damaged", overwrite: true);
            Log.Error($"The journal of the last save can't be read and was set aside as {Ready}.damaged: {broken.Message}");
            return;
        }

        if (TryReplace() is { } fault) Log.Error(fault.Message);
    }

    /// <summary>What a file holds that is not in its place yet, or null.</summary>
    public byte[]? Find(string path)
    {
        lock (_gate) return _waiting.GetValueOrDefault(path) ?? _written.GetValueOrDefault(path);
    }

    /// <summary>
    /// Waits until all files are in their places. What has failed before is tried once more. False if the disk hangs: the
    /// writer has made no step for so many seconds.
    /// </summary>
    public bool Settle(double patience)
    {
        _isEnding = true;
        var hasEnded = Wait(patience);
        _isEnding = false;
        if (!hasEnded) return false;
        Resume();
        return Wait(patience);
    }

    /// <summary>Before one of these files is changed by other means.</summary>
    public void Settle(string path)
    {
        lock (_gate)
            if (!_waiting.ContainsKey(path) && !_written.ContainsKey(path)) return;
        Wait();
        if (_written.Count > 0) Replace();
    }

    /// <summary>The file is changed by other means now, so what is older must not come after it.</summary>
    public void Forget(string path)
    {
        lock (_gate) _waiting.Remove(path);
    }

    /// <summary>Waits until the writer has nothing more to do, or has made no step for so many seconds; then this is false.</summary>
    public bool Wait(double patience = double.PositiveInfinity)
    {
        Task writer;
        lock (_gate) writer = _writer;
        var seen = _steps;
        // Counts looks and not the time: while the machine sleeps, the writer can't make a step.
        for (var idle = 0; !writer.Wait(LookMilliseconds); idle++)
        {
            if (seen != _steps) (seen, idle) = (_steps, 0);
            if (idle * LookMilliseconds >= patience * 1000) return false;
        }

        return true;
    }

    /// <summary>What has kept the writer from its work since this was last asked, and whether everything is saved all the same.</summary>
    public (Exception Fault, bool IsSaved)? TakeFailure()
    {
        (Exception, bool)? last = null;
        while (_failures.TryDequeue(out var failure)) last = failure;
        return last;
    }

    private void WriteAll()
    {
        var goesOn = true;
        while (goesOn)
        {
            try
            {
                if (WriteNext()) Written++;
            }
            catch (Exception fault)
            {
                _failures.Enqueue((fault, IsSaved: false));
                goesOn = false;
            }

            // The writer ends within the lock, so that nobody leaves files to one that is just going.
            lock (_gate)
            {
                goesOn &= _waiting.Count > 0;
                if (!goesOn) _writer = Task.CompletedTask;
            }
        }
    }

    /// <summary>Writes all that waits; false if it counts and is not in its places yet.</summary>
    private bool WriteNext()
    {
        if (_written.Count > 0 && TryReplace() is { } fault) _failures.Enqueue((fault, IsSaved: true));
        Dictionary<string, byte[]> next;
        lock (_gate)
        {
            if (_waiting.Count == 0) return _written.Count == 0;
            next = new Dictionary<string, byte[]>(_written);
            foreach (var (path, content) in _waiting) next[path] = content;
        }

        Step();
        WriteFlushed(_prepared, Pack(next));
        Step();
        File.Move(_prepared, _ready, overwrite: true);
        lock (_gate)
        {
            _written = next;
            foreach (var (path, content) in next)
                if (_waiting.GetValueOrDefault(path) == content) _waiting.Remove(path);
        }

        // The journal holds what can't reach its place now; the next try or start brings it there.
        return TryReplace() == null;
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
        catch (IOException)
        {
            File.Delete(path);
            throw;
        }
    }

    /// <summary>Brings what the journal holds to its places; what keeps it from there is returned.</summary>
    private Exception? TryReplace()
    {
        try
        {
            Replace();
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return fault;
        }
    }

    private void Replace()
    {
        foreach (var (target, content) in _written)
        {
            if (_isEnding && !IsSaved) return;
            Step();
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            WriteFlushed(target + ".new", content);
            Step();
            File.Move(target + ".new", target, overwrite: true);
        }

        Step();
        File.Delete(_ready);
        lock (_gate) _written = [];
    }

    private void Step()
    {
        _steps++;
        BeforeStep?.Invoke();
    }

    private byte[] Pack(Dictionary<string, byte[]> files)
    {
        using var buffer = new MemoryStream();
        using var writer = new BinaryWriter(buffer, Encoding.UTF8);
        writer.Write(files.Count);
        foreach (var (path, content) in files)
        {
            writer.Write(Path.GetRelativePath(folder, path));
            writer.Write(content.Length);
            writer.Write(content);
        }

        var packed = buffer.ToArray();
        return [.. SHA256.HashData(packed), .. packed];
    }

    /// <summary>The files of a journal. It may have come with a player's folder from elsewhere.</summary>
    private Dictionary<string, byte[]> Unpack(byte[] journal)
    {
        const int hash = SHA256.HashSizeInBytes;
        if (journal.Length <= hash || !SHA256.HashData(journal.AsSpan(hash)).AsSpan().SequenceEqual(journal.AsSpan(0, hash))) throw new FormatException("It is not as it was written.");
        using var reader = new BinaryReader(new MemoryStream(journal, hash, journal.Length - hash), Encoding.UTF8);
        var files = new Dictionary<string, byte[]>();
        for (var left = reader.ReadInt32(); left > 0; left--) files[Path.GetFullPath(Path.Combine(folder, reader.ReadString()))] = reader.ReadBytes(reader.ReadInt32());
        return files.Keys.All(IsInside) ? files : throw new FormatException("It names files outside the folder.");
    }
}
