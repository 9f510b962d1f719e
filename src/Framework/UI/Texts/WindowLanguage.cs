using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Lets the player choose a language: a button for each, which speaks it at once.</summary>
public class WindowLanguage : Window
{
    /// <summary>What is copied for every language. Its first child has the text; a picture "flag" shows the flag, "chosen" marks the present one.</summary>
    public Template? buttonPrefab;

    public Transform? buttonParent;
    public Button? btnClose;

    private readonly List<Button> _buttons = [];
    private List<Language> _langs = [];
    private Language _present;

    public override void Init()
    {
        base.Init();
        btnClose?.Click += ToSettings;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _langs = Localizator?.GetAvailableLanguages() ?? [];
        // A language that the game lacks is shown in English.
        _present = Localizator?.CurrentLanguage is { } language && _langs.Contains(language) ? language : Language.English;
        for (var i = 0; i < _langs.Count; i++)
        {
            if (i == _buttons.Count && buttonPrefab?.Create<Button>(buttonParent?.Object ?? Object) is { } made) _buttons.Add(made);
            if (i < _buttons.Count) Bind(_buttons[i], i);
        }
    }

    private static void ToSettings() => Pages.Open(Page.Settings);

    private static string NameOf(Language language) => language switch
    {
        Language.Catalan => "LatAm",
        Language.Unknown => "Brasilian",
        _ => language.ToString(),
    };

    private void Bind(Button button, int index)
    {
        var language = _langs[index];
        if (button.Object.Children is [var first, ..] && first.GetComponent<Text>() is { } label) label.Value = $"language_{NameOf(language)}".Translate();
        if (button.Object.Find("flag")?.GetComponent<Image>() is { } flag)
            flag.Show($"icons/flag_{language.ToSmall()[..2].ToLowerInvariant()}");
        button.Object.Find("chosen")?.SetActive(language == _present);
        button.ClearClicks();
        button.Click += () => OnPick(index);
    }

    private void OnPick(int index)
    {
        Localizator?.SetSystemLanguage(_langs[index]);
        ToSettings();
    }
}
