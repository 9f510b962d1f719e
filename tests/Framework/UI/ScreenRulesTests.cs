/*
 * Writes small templates into the content folder and runs ContentCheck over the world, to prove
 * which mistakes in windows, buttons, tables and saved collections it names. Each test puts its
 * content in place first, as the check judges what is there when it runs, and then reads the texts
 * of the errors. Wardrobe, Skins and GoldSign give the templates a table and a key to look up.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class ScreenRulesTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The folder matters as much as the component. Parts under Base or Battle fail for how they
    /// behave around the page of that name, those under Common for what they point to: a page
    /// without a window, a missing row or a missing folder.
    /// </summary>
    [Theory]
    [InlineData("Base/A", """<WindowBase/>""", "nobody sees it when page Base opens")]
    [InlineData("Battle/A", """<WindowBase pages="Battle Result" pageOnClose="Result"/>""", "nobody sees it when page Battle opens")]
    [InlineData("Base/A", """<PageEnabler pages="Base"/>""", "nobody sees it when page Base opens")]
    [InlineData("Battle/A", """<WindowBase pages="Result"/>""", "throws the player out of the match")]
    [InlineData("Common/A", """<UIButtonSetPage page="Shop"/>""", "UIButtonSetPage leads to page Shop, which has no window")]
    [InlineData("Common/A", """<UIButtonADS showRewardWindow="true"/>""", "leads to page Congratulation")]
    [InlineData("Common/A", """<DailyBonusController/>""", "leads to page DailyBonus")]
    [InlineData("Common/A", """<GoldSign/>""", "there is no row 'resources.gold'")]
    [InlineData("Common/A", """<Instantiator path="UI/Prats"/>""", "there is no folder of templates 'UI/Prats'")]
    public void ScreensThatDoNotWorkAreNamed(string path, string component, string fault)
    {
        Write(path, component);
        // Single also proves that one mistake is not reported twice.
        Assert.Contains(fault, Assert.Single(ContentCheck.Run(_game.World)).Text);
    }

    [Theory]
    [InlineData("Base/B", """<WindowBase pages="Shop" pageOnClose="Career"/>""", true)]
    [InlineData("Base/B", """<WindowBase pages="Shop" pageOnClose="Career" closesOnBackKey="false"/>""", false)]
    [InlineData("Battle/B", """<WindowBase pages="Shop" pageOnClose="Battle"/>""", false)]
    public void OneWindowOfAPageAnswersTheBackKey(string path, string component, bool isFault)
    {
        // This window answers the back key without saying so, as that is the default. A second one
        // on page Shop clashes with it, unless it turns the key off or, as in the last row,
        // belongs to Battle.
        Write("Base/A", """<WindowBase pages="Shop Career"/>""");
        Write(path, component);
        Assert.Equal(isFault, ContentCheck.Run(_game.World).Exists(static error => error.Text.Contains("answers the back key as well")));
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("""isDefault="true" """, 0)]
    public void OneOfSeveralSkinsIsChosenFromTheStart(string first, int faults)
    {
        // Two skins with none marked as default give one error; marking the first clears it.
        Write("Common/Tables", $"""<Wardrobe><skins><items><Item id="a" {first}/><Item id="b"/></items></skins></Wardrobe>""");
        Assert.Equal(faults, ContentCheck.Run(_game.World).Count);
    }

    [Fact]
    public void ACollectionWithoutAFileIsNamed()
    {
        // The two steps up leave UI/Parts, so this lands in templates/SystemInstantiator. It names
        // a place for Resources alone, which is why Strings is reported and Resources is not.
        Write("../../SystemInstantiator/Files", """<Files><settings><Item path="player/gold.json" referenceType="Resources"/></settings></Files>""");
        Write("Common/Profile", "<ProfileBase/>");
        var faults = ContentCheck.Run(_game.World).ConvertAll(static error => error.Text);
        Assert.Contains(faults, static text => text.Contains("Strings is never saved"));
        Assert.DoesNotContain(faults, static text => text.Contains("Resources is never saved"));
    }

    [Fact]
    public void AWindowOfTheGameHidesTheCommonOneByItsName()
    {
        var own = Path.Combine(_game.Host.Device.ContentFolder, "pond");
        // The game's folder has to be in use before the check, or its window would not take part.
        _game.World.Content.Use("pond");
        Write("Common/Settings", """<WindowBase pages="Settings"/>""");
        Write("Common/Options", """<WindowBase pages="Settings"/>""", own);
        Assert.Contains("opens as well", Assert.Single(ContentCheck.Run(_game.World)).Text);

        // Under two names both windows open on page Settings and clash. Once the names are equal,
        // the game's window takes the place of the common one and one window is left.
        File.Move(Path.Combine(own, "templates/UI/Parts/Common/Options.xml"), Path.Combine(own, "templates/UI/Parts/Common/Settings.xml"));
        Assert.Empty(ContentCheck.Run(_game.World));
    }

    /// <summary>
    /// Wraps the component in a bare Object and writes it to the common content, unless another
    /// folder is given. Missing folders are made, and a second call with the same path replaces the
    /// first.
    /// </summary>
    private void Write(string path, string component, string? folder = null)
    {
        var file = Path.Combine(folder ?? Path.Combine(_game.Host.Device.ContentFolder, ContentFolders.Common), "templates", "UI/Parts", path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, $"<Object>{component}</Object>");
    }
}

public sealed class Wardrobe : ReferencesContainerBase
{
    /// <summary>
    /// The name matches the element that the skins test writes inside Wardrobe.
    /// </summary>
    public Skins? skins;
}

public sealed class Skins() : ReferenceTable<ReferenceSelectableObject>(ReferenceType.Selectable);

public sealed class GoldSign : Component
{
    /// <summary>
    /// The default key points to a row that the test does not provide, so an empty GoldSign element
    /// is enough to cause the error.
    /// </summary>
    [ContentKey("row")]
    public string resourceId = "resources.gold";
}
