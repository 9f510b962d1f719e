using System.Globalization;

namespace Varnok.Engine;

/// <summary>
/// Writes several files all or none. They are written into a folder beside, with a list of their names; renaming that
/// folder is the one moment at which the commit counts. Only then they move to their places, and a start that finds the
/// renamed folder moves the rest.
/// </summary>
internal sealed class FileCommit(string folder)
{
    private const string Prepared = ".commit.new";
    private const string Ready = ".commit";
    private const string Names = "names";

    private readonly string _prepared = Path.Combine(folder, Prepared);
    private readonly string _ready = Path.Combine(folder, Ready);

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
        Recover();
        BeforeStep?.Invoke();
        Directory.CreateDirectory(_prepared);
        for (var i = 0; i < files.Count; i++)
        {
            BeforeStep?.Invoke();
            WriteFlushed(PartOf(_prepared, i), files[i].Content);
        }

        BeforeStep?.Invoke();
        WriteFlushed(Path.Combine(_prepared, Names), System.Text.Encoding.UTF8.GetBytes(string.Join('\n', files.Select(file => file.Name))));
        BeforeStep?.Invoke();
        Directory.Move(_prepared, _ready);
        Finish();
    }

    /// <summary>Brings an interrupted commit to its end if it counted, and forgets it if not.</summary>
    public void Recover()
    {
        if (Directory.Exists(_prepared)) Directory.Delete(_prepared, recursive: true);
        if (Directory.Exists(_ready)) Finish();
    }

    private void Finish()
    {
        var list = Path.Combine(_ready, Names);
        // The list goes first when the folder is cleared, so without it everything is in its place.
        var names = File.Exists(list) ? File.ReadAllText(list).Split('\n') : [];
        for (var i = 0; i < names.Length; i++)
        {
            var part = PartOf(_ready, i);
            if (!File.Exists(part)) continue;
            var target = Path.Combine(folder, names[i]);
            BeforeStep?.Invoke();
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Move(part, target, overwrite: true);
        }

        BeforeStep?.Invoke();
        File.Delete(list);
        BeforeStep?.Invoke();
        Directory.Delete(_ready, recursive: true);
    }

    public static void WriteFlushed(string path, ReadOnlySpan<byte> content)
    {
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    private static string PartOf(string where, int index) => Path.Combine(where, index.ToString(CultureInfo.InvariantCulture));
}
