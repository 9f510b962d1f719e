namespace Varnok.Engine;

/// <summary>Keeps a second start away from the same player's files. The system lets go of it when the process ends.</summary>
public sealed class DataLock : IDisposable
{
    public const string FileName = ".lock";

    private readonly FileStream _file;

    private DataLock(FileStream file) => _file = file;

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
