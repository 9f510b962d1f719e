/*
 * Follows a new player from loading through the question for consent to the bay, and checks which
 * language the texts are in. Unlike tests that begin in the bay, these start with a bare Game and
 * call Arrive, Enter or Restart themselves, because the steps in between are what they examine.
 */
using System.Globalization;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>The way from the loading screen to the bay.</summary>
public sealed class FirstStartTests : IDisposable
{
    private readonly Game _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void PlayerAgreesOnceAndIsThenLedStraightToTheBay()
    {
        Assert.Equal(Page.PrivacyPolicy, _game.Arrive());
        var shares = _game.Ear.Heard.Where(static heard => heard.Message == Message.LoadingProgress).Select(static heard => heard.Parameters.Get<float>()).ToList();
        // Equal to its own sorted copy, so the progress never went backwards.
        Assert.Equal(shares.Order(), shares);
        Assert.Equal(1, shares[^1]);

        _game.Tap("agree");
        Assert.True(MainPage.IsOpen);
        Assert.Null(_game.World.FindByName("agree"));

        // The end of the game saves at once.
        _game.Restart();
        Assert.NotEqual(Page.PrivacyPolicy, _game.Arrive());
        Assert.Empty(_game.Host.Errors);
    }

    [Fact]
    public void BackKeyLeadsNeitherPastTheLoadingNorPastTheQuestion()
    {
        // These presses come before Arrive, while the game is still loading.
        for (var i = 0; i < 5; i++) _game.Host.Hand.Press(Key.Escape);
        Assert.Equal(Page.PrivacyPolicy, _game.Arrive());
        // With the lessons marked as done, only the question itself is left to hold the back key.
        _game.Tutorial.IsCompleted = true;
        _game.Host.Hand.Press(Key.Escape);
        _game.Host.Run(0.5);
        Assert.Equal(Page.PrivacyPolicy, VelmoreBase.UI!.CurrentPage);
        Assert.Empty(_game.Host.Errors);
    }

    [Fact]
    public void TheBaySpeaksANewLanguageAtOnce()
    {
        _game.Enter();
        VelmoreBase.Localizator!.SetSystemLanguage(Language.German);
        // No frame is run in between: the text has to change within the call.
        Assert.Equal("0/Sek.", _game.World.FindByName("income")!.GetComponent<Text>()!.Value);
    }

    [Fact]
    public void ChosenLanguageIsThereAtTheNextStart()
    {
        _game.Host.Device.Culture = CultureInfo.GetCultureInfo("de-DE");
        _game.Restart();
        _game.Arrive();
        Assert.Equal("Leinen los", "privacy_agree".Translate());
        VelmoreBase.Localizator!.SetSystemLanguage(Language.Spanish);
        _game.Restart();
        _game.Arrive();
        // The device is still German, so the player's choice must outrank it.
        Assert.Equal("Zarpar", "privacy_agree".Translate());
    }
}
