using Varnok;

namespace UTTools;

/// <summary>A text as an editor of texts holds it: one value for each language. No game uses it.</summary>
public sealed class LocalizedItem
{
    public string key = "";
    public List<TranslatedValue> values = [];

    public LocalizedItem() { }

    public LocalizedItem(string key, List<Language> languages)
    {
        this.key = key;
        values = languages.ConvertAll(static language => new TranslatedValue(language));
    }

    public string Key { get => key; set => key = value; }

    public List<TranslatedValue> Values { get => values; set => values = value; }

    /// <summary>The texts by language, as they were at the last <see cref="Init"/>.</summary>
    public Dictionary<Language, string>? Translated { get; set; }

    public bool Contains(string filter) =>
        values.Exists(entry => entry.value?.Contains(filter, StringComparison.Ordinal) == true) || key.Contains(filter, StringComparison.Ordinal);

    public TranslatedValue? GetValue(Language language) => values.Find(entry => entry.language == language);

    /// <summary>Of two texts in one language the first counts.</summary>
    public void Init()
    {
        Translated = [];
        foreach (var entry in values) Translated.TryAdd(entry.language, entry.value ?? "");
    }
}

/// <summary>A text in one language. No game uses it.</summary>
public sealed class TranslatedValue
{
    public Language language = Language.English;
    public string? value = "Item";

    public TranslatedValue() { }

    public TranslatedValue(Language language)
    {
        this.language = language;
        value = $"TODO: {language}";
    }

    public Language Language { get => language; set => language = value; }

    public string? Value { get => value; set => this.value = value; }
}
