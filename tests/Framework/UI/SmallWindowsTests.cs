/*
 * Tests the warning window, the shop tab and the rating window on a Stage, from the message or
 * press to the page that follows. Windows get their parts and pages in the set-up callback, open
 * by a request or a warning, and close by time or by a button. The outcome is read from OnScreen
 * and the current page, from the messages that the stage has heard and from the links that the
 * device has opened.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class SmallWindowsTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void WarningClosesAfterItsTimeToThePageItNames()
    {
        var window = _stage.Add<WindowWarning>(static w =>
        {
            w.pages = [Page.AdsError];
            w.warningText = Text(w, "text");
            w.aceptButtonText = Text(w, "button");
            // Set before the window starts, to prove later that a warning leaves this label alone.
            w.aceptButtonText.Value = "OK";
        });
        _stage.Request(Page.Shop);
        Warn(Page.Main, new WarningMsg("", "first", showTime: 2));
        _stage.Host.Run(1.5);
        // Sent 1.5 s into the first warning. After another 1.5 s the first would be over, but the
        // second still has 0.5 s to go, so the window closes during the last 0.6 s.
        Warn(Page.Main, new WarningMsg("", "second", showTime: 2));
        _stage.Host.Run(1.5);
        Assert.Equal((true, "second", "OK"), (window.OnScreen, window.warningText!.Value, window.aceptButtonText!.Value));
        _stage.Host.Run(0.6);
        Assert.Equal((false, Page.Main), (window.OnScreen, _stage.Hub.CurrentPage));

        // A bare text does not open this window; PanelWarning is the one that shows it.
        Warn("a short text for somebody else");
        Assert.False(window.OnScreen);
        _stage.Request(Page.Career);
        // No page is named here, so the player stays on Career when the window closes.
        Warn(new WarningMsg("", "third", showTime: 1));
        _stage.Host.Run(1.1);
        Assert.Equal((false, Page.Career), (window.OnScreen, _stage.Hub.CurrentPage));
    }

    [Fact]
    public void TabTellsItsCategory()
    {
        _stage.Add<Probe>();
        var button = _stage.AddButton();
        var tab = button.Object.AddComponent<WindowTabs>(static t => (t.itemType, t.bodyImage) = (ItemShopType.ItemHelmet, t.GetComponent<Image>()));
        // The tab was not added through Stage.Add, so it needs this step to start before it is
        // pressed.
        _stage.Host.Step();
        button.Press();
        var (_, parameters) = Assert.Single(_stage.Ear, static heard => heard.Message == Message.TabShopSelect);
        // The tab sends itself before its category, so a listener can tell which tab was pressed.
        Assert.Equal([tab, ItemShopType.ItemHelmet], parameters);
        tab.Open();
        Assert.Equal(tab.selectionColor, tab.bodyImage!.Color);
        tab.SetEnabled(false);
        button.Press();
        // Still the one message from the first press: a disabled tab sends nothing.
        Assert.Single(_stage.Ear, static heard => heard.Message == Message.TabShopSelect);
    }

    /// <summary>
    /// On Android 5 stars open the store and 3 do not, while on another platform even 3 stars open
    /// the second address.
    /// </summary>
    [Theory]
    [InlineData("Android", 5, "play")]
    [InlineData("Android", 3, null)]
    [InlineData("Linux", 3, "other")]
    public void RatingLeadsToTheStoreOfTheDevice(string platform, int stars, string? opened)
    {
        _stage.Service<Platform>().Name = platform;
        var window = _stage.Add<WindowRateUs>(w =>
        {
            w.pages = [Page.RateUs];
            w.okButton = _stage.AddButton();
            (w.playGoogleUrl, w.iTunesUrl) = ("play", "other");
            for (var i = 0; i < 5; i++) w.rateStars.Add(new SceneObject("star", w.Object, rect: true).AddComponent<Image>());
        });
        _stage.Request(Page.RateUs, Page.Main);
        // No star is chosen yet, so this press must not close the window.
        window.okButton!.Press();
        Assert.True(window.OnScreen);
        window.Choose(stars);
        window.okButton.Press();
        // Null in the row stands for no link at all; the rating is reported and the window closes
        // all the same.
        Assert.Equal(opened == null ? [] : [opened], _stage.Host.Device.Opened);
        Assert.Contains($"Rate {stars}", _stage.Heard);
        Assert.Equal((false, Page.Main), (window.OnScreen, _stage.Hub.CurrentPage));
        // Opening the window pauses the game and closing it lets the game go on. Just the last two
        // messages are compared, so earlier ones do not matter.
        Assert.Equal(["PauseGame True True", "PauseGame False False"], _stage.Heard.Where(static line => line.StartsWith("PauseGame", StringComparison.Ordinal)).TakeLast(2));
    }

    private static Text Text(Window window, string name) => new SceneObject(name, window.Object, rect: true).AddComponent<Text>();

    /// <summary>
    /// Goes by way of the static UI service, as game code without a reference to the hub would.
    /// </summary>
    private static void Warn(params object?[] parameters) => ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, parameters);

    private sealed class Platform : StaticBehaviour, IDevelopmentInfo
    {
        public string Name { get; set; } = "";

        public override StaticType StaticType => StaticType.DevelopmentInfo;
        public float AvgFPS => 60;
        public string NetVersion => "";
        public string Version => "";
        public PlatformType PlatformType => PlatformType.Standalone;
        /// <summary>
        /// Implemented explicitly because a C# class cannot have a member with its own name.
        /// </summary>
        string IDevelopmentInfo.Platform => Name;

        public void StartAVG() { }

        public void EndAVG() { }
    }
}
