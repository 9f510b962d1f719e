using Varnok.Engine;

namespace Varnok.App;

internal static class Folders
{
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
