namespace Varnok;

/// <summary>A text in one language.</summary>
public sealed class TranslatedValue
{
    public Language language = Language.English;
    public string value = "Item";

    public TranslatedValue() { }

    /// <summary>A placeholder for a translation that is still to come; it is not exported.</summary>
    public TranslatedValue(Language language) : this(language, $"TODO: {language}") { }

    public TranslatedValue(Language language, string value)
    {
        this.language = language;
        this.value = value;
    }

    public Language Language
    {
        get => language;
        set => language = value;
    }

    public string Value
    {
        get => value;
        set => this.value = value;
    }

    public JsonMap Serialize() => new() { [language.ToSmall()] = value };
}
