namespace Varnok;

/// <summary>Texts by key.</summary>
public static partial class ExtensionMethods
{
    private static readonly PerWorld<ILocalization> Localization = new();

    /// <summary>The active language's text for a key; the key itself where there is none.</summary>
    public static string Translate(this string? key)
    {
        var service = Localization.Value ??= ExtensionsBase.Instance<ILocalization>(StaticType.Localization);
        return service != null && !string.IsNullOrEmpty(key) && service.TryLocalize(key, out var text) ? text : key ?? "";
    }
}
