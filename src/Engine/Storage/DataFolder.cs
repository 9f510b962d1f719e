namespace Varnok.Engine;

/// <summary>Where this system keeps a program's data of one user.</summary>
public static class DataFolder
{
    public static string Default(string variant)
    {
        // The base library knows the customs: XDG_DATA_HOME, Library/Application Support, AppData.
        var root = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        if (root.Length == 0) root = Path.Combine(Path.GetTempPath(), "share");
        return Path.Combine(root, "varnok", variant);
    }
}
