namespace Varnok;

/// <summary>Languages in the exported table of texts.</summary>
public static partial class ExtensionsBase
{
    private static readonly Dictionary<Language, string> LanguageNames = new()
    {
        // Latin American Spanish and Brazilian Portuguese have no number of their own and lodge with these two.
        [Language.Catalan] = "ES-LATAM",
        [Language.Unknown] = "PT-BR",
        [Language.English] = "EN",
        [Language.French] = "FR",
        [Language.German] = "DE",
        [Language.Italian] = "IT",
        [Language.Japanese] = "JA",
        [Language.Korean] = "KO",
        [Language.Portuguese] = "PT-EU",
        [Language.Russian] = "RU",
        [Language.Spanish] = "ES-EU",
        [Language.Thai] = "TH",
        [Language.Turkish] = "TR",
        [Language.ChineseSimplified] = "ZN",
    };

    /// <summary>The code of a language; languages without one are written by their names.</summary>
    public static string ToSmall(this Language language) =>
        LanguageNames.TryGetValue(language, out var code) ? code : language.ToString().ToLower(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>The language of a code or name; both codes of Portuguese are read as Portuguese.</summary>
    public static Language ToLanguage(this string code)
    {
        if (code == "PT-BR") return Language.Portuguese;
        foreach (var (language, known) in LanguageNames)
            if (known == code) return language;
        return Enum.TryParse<Language>(code, ignoreCase: true, out var named) && Enum.IsDefined(named) && !char.IsDigit(code[0]) ? named : Language.Afrikaans;
    }
}
