using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Varnok;

/// <summary>Texts by key in the player's language.</summary>
public interface ILocalization
{
    bool TryLocalize(string? key, [NotNullWhen(true)] out string? value);

    List<Language> GetAvailableLanguages();

    void SetSystemLanguage(Language language);

    Language CurrentLanguage { get; }

    /// <summary>How the language in which the texts are shown writes numbers.</summary>
    CultureInfo Culture { get; }
}
