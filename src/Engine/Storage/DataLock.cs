namespace Varnok.Engine;

/// <summary>Keeps a second start away from the same player's files. The system lets go of it when the process ends.</summary>
public sealed class DataLock : IDisposable
{
    public const string FileName = ".lock";

    /// <summary>Holds the name of the game whose files lie in the folder.</summary>
    internal const string OwnerName = ".game";

    private readonly FileStream _file;

    private DataLock(FileStream file) => _file = file;

    /// <summary>
    /// Notes whose files lie in the folder, and gives the name: another game would take them for its own and overwrite what
    /// it doesn't know. A folder without a note belongs to whoever comes first.
    /// </summary>
    public string Claim(string game)
    {
        var note = Path.Combine(Path.GetDirectoryName(_file.Name)!, OwnerName);
        if (File.Exists(note) && File.ReadAllText(note).Trim() is { Length: > 0 } owner) return owner;
        File.WriteAllText(note, game);
        return game;
    }

    /// <summary>Takes the folder, or gives null while another process has it. A folder that cannot be written throws.</summary>
    public static DataLock? TryTake(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            return new DataLock(new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException fault) when (IsTaken(fault))
        {
            return null;
        }
    }

    /// <summary>The systems' numbers for "somebody else has it": Linux, macOS, and two of Windows.</summary>
    private static bool IsTaken(IOException fault) => (fault.HResult & 0xFFFF) is 11 or 35 or 32 or 33;

    public void Dispose() => _file.Dispose();
}
