namespace Varnok.Engine;

/// <summary>Where this system keeps a program's data of one user.</summary>
public static class DataFolder
{
    public static string Default(string game)
    {
        // The base library knows the customs: XDG_DATA_HOME, Library/Application Support, AppData.
        var root = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        if (root.Length == 0) root = Path.Combine(Path.GetTempPath(), "share");
        return Path.Combine(root, "varnok", game);
    }

    /// <summary>Copies a player's files, so that a run can start with them and leave them as they are.</summary>
    public static void Copy(string from, string to)
    {
        if (!Directory.Exists(from)) throw new DirectoryNotFoundException($"There is no folder {from}.");
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(to, Path.GetRelativePath(from, file));
            if (Path.GetFileName(file) is DataLock.FileName or DataLock.OwnerName) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target, overwrite: true);
        }
    }
}
