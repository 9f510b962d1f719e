using System.Globalization;

namespace Varnok;

/// <summary>Languages by the two letters that systems use.</summary>
public static class LanguageCodes
{
    // In the order of the languages' numbers.
    private static readonly string[] Codes =
    [
        "af", "ar", "eu", "be", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "he", "hu", "is", "id",
        "it", "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "sh", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
    ];

    /// <summary>The language of a code such as "en"; Unknown for a code that is none.</summary>
    public static Language Read(string code) => Array.IndexOf(Codes, code) is var index and >= 0 ? (Language)index : Language.Unknown;

    /// <summary>How a language writes numbers.</summary>
    public static CultureInfo Culture(Language language) =>
        (int)language < Codes.Length ? CultureInfo.GetCultureInfo(Codes[(int)language]) : CultureInfo.InvariantCulture;

    /// <summary>The system's language.</summary>
    public static Language Of(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "zh" => culture.Name.Contains("Hant", StringComparison.Ordinal) || culture.Name is "zh-TW" or "zh-HK" or "zh-MO" ? Language.ChineseTraditional : Language.ChineseSimplified,
        "nb" or "nn" => Language.Norwegian,
        "sr" or "hr" or "bs" => Language.SerboCroatian,
        var code => Read(code),
    };
}
