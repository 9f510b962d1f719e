/*
 * Checks that texts and numbers follow the language chosen by Localization, and that its table can
 * be exported and read in. The constructor writes a small table in which hello has three languages
 * and french has French alone, and Start offers English and French. A test that needs a certain
 * device culture sets it before Start, as the language is picked there.
 */
using System.Globalization;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class LocalizationTests : IDisposable
{
    private readonly Stage _stage = new();

    public LocalizationTests()
    {
        _stage.Write("texts/a.json", """{"hello": {"EN": "Hello", "FR": "Bonjour", "DE": "Hallo"}, "french": {"FR": "Oui"}}""");
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The region does not matter: fr-CA gives French. German has a text for hello but is not
    /// offered, so English is used; where a key has no English text, the key itself comes back.
    /// </summary>
    [Theory]
    [InlineData("fr-CA", "Bonjour", "Oui")]
    [InlineData("de-DE", "Hello", "french")]
    [InlineData("it-IT", "Hello", "french")]
    public void TextComesInTheSystemsLanguageOrInEnglish(string culture, string hello, string french)
    {
        _stage.Host.Device.Culture = CultureInfo.GetCultureInfo(culture);
        Start();
        Assert.Equal((hello, french, "nowhere", ""), ("hello".Translate(), "french".Translate(), "nowhere".Translate(), "".Translate()));
    }

    [Fact]
    public void ChangedLanguageIsShownAtOnceEvenOnHiddenScreens()
    {
        var texts = Start();
        var label = _stage.Add<Text>();
        // The label without a text field may log an error, which the last check allows; the one
        // for hello must still be filled.
        var screen = _stage.Add<LocalizatorStyled>(l => l.labels = [new() { key = "gone" }, new() { key = "hello", text = label }]);
        screen.Object.SetActive(false);
        Assert.Equal("Hello", label.Value);
        texts.SetSystemLanguage(Language.French);
        Assert.Equal(("Bonjour", Language.French), (label.Value, texts.CurrentLanguage));
        Assert.Single(_stage.Heard, "TranslateAll");
        Assert.All(_stage.Host.Errors, static error => Assert.Equal("Text field for key 'gone' was not found!", error));
    }

    [Fact]
    public void NumbersFollowTheChosenLanguageAndNotTheMachine()
    {
        _stage.Host.Device.Culture = CultureInfo.GetCultureInfo("de-DE");
        var texts = Start();
        // German is not offered, so English separators apply, not those of de-DE. The long form
        // cuts to whole thousands: 1234567 gives 1,234k and not 1,235k.
        Assert.Equal(("1.04t", "1.2m", "1,234k", "0.5"), Numbers());
        texts.SetSystemLanguage(Language.French);
        // French brings the comma and a no-break space between thousands, but the call for 1.2m
        // keeps its point.
        Assert.Equal(("1,04t", "1.2m", "1\u00A0234k", "0,5"), Numbers());

        static (string, string, string, string) Numbers() =>
            (1.0412e12.ToFormatNumberLorrish(3), 1234567.0.ToFormatNumber(3, 1, true), 1234567L.ToFormatNumber(), "{0}".Format(0.5));
    }

    [Fact]
    public void ExportedTableComesBack()
    {
        var texts = Start();
        texts.Items.Add(new LocalizedItem("new", [Language.French, Language.Polish]));
        texts.LocalizedItems["hello"].values.Add(new TranslatedValue(Language.Spanish, "Hola"));
        var table = texts.Serialize();
        Assert.Empty(table["new"] as Dictionary<string, object?> ?? []);
        Assert.Equal(["EN", "FR", "DE", "ES-EU"], ((Dictionary<string, object?>)table["hello"]!).Keys);

        // A language may be given by its code or by its name, as EN and polish show.
        texts.Deserealize(JsonHelper.FromJSON("""{"hello": {"EN": "Hi", "polish": "Cześć"}, "more": {"EN": "More", "PT-BR": "Mais"}}"""));
        texts.Init(Language.English);
        Assert.Equal(("Hi", "More"), ("hello".Translate(), "more".Translate()));
        Assert.Equal("Cześć", texts.LocalizedItems["hello"].GetValue(Language.Polish)!.value);
        Assert.Equal("Mais", texts.LocalizedItems["more"].GetValue(Language.Portuguese)!.value);
    }

    private Localization Start()
    {
        var texts = _stage.Add<Localization>(static l => l.availableLanguages = [Language.English, Language.French]);
        _stage.Host.Step();
        return texts;
    }
}
