using System.Diagnostics.CodeAnalysis;

namespace Varnok;

/// <summary>Texts by key in the player's language.</summary>
public interface ILocalization
{
    bool TryLocalize(string? key, [NotNullWhen(true)] out string? value);

    List<Language> GetAvailableLanguages();

    void SetSystemLanguage(Language language);

    Language CurrentLanguage { get; }
}
