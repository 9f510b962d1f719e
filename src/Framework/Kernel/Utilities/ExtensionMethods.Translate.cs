using Varnok.Engine;

namespace Varnok;

/// <summary>Texts by key.</summary>
public static partial class ExtensionMethods
{
    private static readonly PerWorld<ILocalization> Localization = new();

    internal static ILocalization? Texts => Localization.Value ??= ExtensionsBase.Instance<ILocalization>(StaticType.Localization);

    /// <summary>The active language's text for a key; the key itself where there is none.</summary>
    public static string Translate(this string? key) =>
        Texts is { } service && !string.IsNullOrEmpty(key) && service.TryLocalize(key, out var text) ? text : key ?? "";

    /// <summary>Fills {0}, {1} and so on in a translated text. A slip of the pen in one language shows the text as it is.</summary>
    public static string Format(this string text, params object?[] values)
    {
        try
        {
            return string.Format(DeviceText.Culture, text, values);
        }
        catch (FormatException fault)
        {
            Log.Error($"The text '{text}' can't be filled in: {fault.Message}");
            return text;
        }
    }
}
