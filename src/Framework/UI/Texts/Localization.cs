using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The game's texts in the player's language: the one that was chosen, else the system's, else English. After a change
/// everybody hears <see cref="Message.TranslateAll"/>.
/// </summary>
public class Localization : StaticBehaviour, ILocalization
{
    /// <summary>Languages offered to the player.</summary>
    public List<Language> displayLanguages = [];

    /// <summary>Languages in which the texts may be shown.</summary>
    public List<Language> availableLanguages = [];

    /// <summary>The number of the player's that keeps the choice.</summary>
    public ReferenceGetter dataLanguage = new(ReferenceType.Longs, "longs.language");

    private readonly Dictionary<string, string> _localizedKeys = [];
    private List<LocalizedItem>? _items;
    private Dictionary<string, LocalizedItem>? _localizedItems;

    public override StaticType StaticType => StaticType.Localization;

    public Language CurrentLanguage { get; private set; } = Language.English;

    public CultureInfo Culture { get; private set; } = CultureInfo.InvariantCulture;

    public List<Language> AvailableLanguages => availableLanguages;

    public List<Language> DisplayLanguages => displayLanguages;

    public List<LocalizedItem> Items => _items ??= ContentTexts.Read(World);

    public Dictionary<string, LocalizedItem> LocalizedItems
    {
        get
        {
            if (_localizedItems != null) return _localizedItems;
            _localizedItems = [];
            foreach (var item in Items) _localizedItems[item.key] = item;
            return _localizedItems;
        }
    }

    private Language DeviceLanguage => LanguageCodes.Of(World.Device.Culture);

    /// <summary>Null while the profile is not loaded, and in games that keep no choice.</summary>
    private DataLong? ChosenLanguage =>
        GetDatas<DataCollection>(dataLanguage.referenceType)?.Dictionary.GetValueOrDefault(dataLanguage.ReferenceId) as DataLong;

    public List<Language> GetAvailableLanguages() => availableLanguages;

    /// <summary>Looks the texts of a language up anew. Texts that it lacks are shown in English.</summary>
    public void Init(Language language)
    {
        _localizedKeys.Clear();
        Culture = LanguageCodes.Culture(availableLanguages.Contains(language) ? language : Language.English);
        foreach (var item in Items)
        {
            var picked = availableLanguages.Contains(language) && item.LocalizedValues.ContainsKey(language) ? language : Language.English;
            if (item.LocalizedValues.TryGetValue(picked, out var text)) _localizedKeys[item.key] = text.value;
        }

        Log.Info($"{Object.Name} inited: {language.ToString().FormatString("color:magenta")}", this);
    }

    public bool TryLocalize(string? key, [NotNullWhen(true)] out string? value)
    {
        value = "none";
        return !string.IsNullOrEmpty(key) && _localizedKeys.TryGetValue(key, out value);
    }

    /// <summary>The player's choice: shown at once and kept.</summary>
    public void SetSystemLanguage(Language language)
    {
        CurrentLanguage = language;
        Init(language);
        Event(Message.TranslateAll);
        ExtensionsBase.Reaction(StaticType.UI, Message.TranslateAll);
        ChosenLanguage?.Set((long)language);
    }

    /// <summary>The language of a name, English for one that is none.</summary>
    public static Language GetSystemLanguage(string name) =>
        Enum.GetNames<Language>().Contains(name) ? Enum.Parse<Language>(name) : Language.English;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.ProfileLoaded) return;
        CurrentLanguage = ChosenLanguage is { Value: > 0 } chosen ? (Language)chosen.Value : DeviceLanguage;
        Init(CurrentLanguage);
    }

    public JsonMap Serialize() => Items.ToDictionary(static item => item.key, static object? (item) => item.Serialize());

    /// <summary>Takes over an exported table: known texts are changed, others added.</summary>
    public void Deserealize(JsonMap? dictionary)
    {
        foreach (var (key, texts) in dictionary ?? [])
        {
            if (LocalizedItems.TryGetValue(key, out var item))
            {
                item.Deserealize(texts as JsonMap);
                continue;
            }

            item = new LocalizedItem(key, texts as JsonMap ?? []);
            Items.Add(item);
            LocalizedItems[key] = item;
        }
    }

    /// <summary>Exports the table for translators.</summary>
    public void Save() => Files?.PutIntoFile(FileType.Localization, Serialize());

    /// <summary>Reads a table that came back from the translators.</summary>
    public void Load() => Deserealize(Files?.GetFromFile(FileType.Localization));

    /// <summary>Whatever is created next may already want its texts.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        CurrentLanguage = DeviceLanguage;
        Init(CurrentLanguage);
    }

    protected override void OnStart() => Listen(StaticType.UI);
}
