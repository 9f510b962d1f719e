using System.Globalization;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>The way from the loading screen to the bay, with the game's own content.</summary>
public sealed class FirstStartTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly Listener _ear = new();

    public FirstStartTests()
    {
        ContentTypes.Register(typeof(UIMain).Assembly);
        ContentTypes.Register(typeof(ProfileSarvanes).Assembly);
        Load();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void PlayerAgreesOnceAndIsThenLedStraightToTheBay()
    {
        Assert.Equal(Page.PrivacyPolicy, Arrive());
        var shares = _ear.Heard.Where(static heard => heard.Message == Message.LoadingProgress).Select(static heard => heard.Parameters.Get<float>()).ToList();
        Assert.Equal(shares.Order(), shares);
        Assert.Equal(1, shares[^1]);

        _host.Hand.Tap(_host.World.FindByName("agree")!);
        _host.Run(0.5);
        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
        Assert.Null(_host.World.FindByName("agree"));

        _host.Run(11);
        _host.Restart();
        Load();
        Assert.Equal(Page.Base, Arrive());
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void ChosenLanguageIsThereAtTheNextStart()
    {
        _host.Device.Culture = CultureInfo.GetCultureInfo("de-DE");
        _host.Restart();
        Load();
        Arrive();
        Assert.Equal("Leinen los", "privacy_agree".Translate());
        VelmoreBase.Localizator!.SetSystemLanguage(Language.Spanish);
        _host.Run(11);
        _host.Restart();
        Load();
        Arrive();
        Assert.Equal("Zarpar", "privacy_agree".Translate());
    }

    private void Load()
    {
        _host.World.Content.Variant = "merge";
        _host.World.Scenes.Load("Start");
        _host.Step();
        (ExtensionsBase.Instance(StaticType.UI) as ISender)!.AddSubscriber(_ear);
    }

    /// <summary>Waits for the first page after loading.</summary>
    private Page Arrive()
    {
        for (var i = 0; i < 600 && VelmoreBase.UI!.CurrentPage == Page.None; i++) _host.Step();
        _host.Step(3);
        return VelmoreBase.UI!.CurrentPage;
    }
}
