using Varnok.Engine;

namespace Varnok.App;

internal static class Folders
{
    /// <summary>Takes a folder for the player's files of this run alone.</summary>
    public static DataLock Take(string folder)
    {
        try
        {
            return DataLock.TryTake(folder) ?? throw new Fault($"The game is running already with the files in {folder}.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new Fault($"The player's files cannot be kept in {folder}. {fault.Message}");
        }
    }

    /// <summary>Copies a player's files, so that a run can start with them and leave them as they are.</summary>
    public static void Copy(string from, string to)
    {
        if (!Directory.Exists(from)) throw new Fault($"There is no folder {from}.");
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(to, Path.GetRelativePath(from, file));
            if (Path.GetFileName(file) == DataLock.FileName) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target, overwrite: true);
        }
    }
}
