/*
 * Holds a text's key and its translations as a list, which is what gets edited and exported.
 * LocalizedValues builds a dictionary from that list on first use and keeps it. The Values setter
 * and Deserealize discard it; code that adds to the list directly after that first use must do so
 * through one of them, or lookups miss the entry.
 */
using System.Globalization;

namespace Varnok;

/// <summary>One text of the game in all its languages.</summary>
public sealed class LocalizedItem
{
    public string key = "";
    public List<TranslatedValue> values = [];

    private Dictionary<Language, TranslatedValue>? _localizedValues;

    public LocalizedItem() { }

    public LocalizedItem(string key, JsonMap dictionary)
    {
        this.key = key;
        Deserealize(dictionary);
    }

    /// <summary>A text that is still to be translated into these languages.</summary>
    public LocalizedItem(string key, List<Language> languages)
    {
        this.key = key;
        values = languages.ConvertAll(static language => new TranslatedValue(language));
    }

    public string Key
    {
        get => key;
        set => key = value;
    }

    public List<TranslatedValue> Values
    {
        get => values;
        set
        {
            values = value;
            _localizedValues = null;
        }
    }

    public Dictionary<Language, TranslatedValue> LocalizedValues
    {
        get
        {
            if (_localizedValues != null) return _localizedValues;
            _localizedValues = [];
            // If a language is listed twice the later entry wins here, while GetValue returns the
            // earlier one.
            foreach (var entry in values) _localizedValues[entry.language] = entry;
            return _localizedValues;
        }
    }

    public TranslatedValue? GetValue(Language language) => values.Find(entry => entry.language == language);

    public bool Contains(string text) => key.Contains(text, StringComparison.Ordinal);

    public JsonMap Serialize()
    {
        var dictionary = new JsonMap();
        foreach (var entry in values)
            if (!entry.value.Contains("TODO", StringComparison.Ordinal)) dictionary.Add(entry.language.ToSmall(), entry.value);
        return dictionary;
    }

    /// <summary>Takes over the texts of an exported item; languages that it does not name stay.</summary>
    public void Deserealize(JsonMap? dictionary)
    {
        foreach (var (code, text) in dictionary ?? [])
        {
            var language = code.ToLanguage();
            // Null becomes an empty text, and a number is written the same way on every system,
            // 1.5 as "1.5".
            var value = Convert.ToString(text, CultureInfo.InvariantCulture) ?? "";
            // An existing entry is changed in place, so whoever holds it sees the new text.
            if (GetValue(language) is { } entry) entry.value = value;
            else values.Add(new TranslatedValue(language, value));
        }

        _localizedValues = null;
    }
}
