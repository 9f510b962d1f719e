namespace Varnok;

/// <summary>Looking up ids that differ from platform to platform.</summary>
internal static class IdSettings
{
    /// <summary>The id of the first setting with the name; empty where it has none for the platform.</summary>
    public static string IdOf(this IdSetting[] ids, string name, string platform) =>
        Array.Find(ids, setting => setting.name == name) is { } setting
            ? Array.Find(setting.idPlatforms, entry => entry.platform == platform)?.id ?? ""
            : "";
}
