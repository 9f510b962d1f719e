/*
 * Plays advertisements through AdsContainer and the AppLovin network on a headless host, where
 * AdsStandIn decides how each one turns out. The constructor sets up four placements and lets the
 * host run so that they can load. Show then records each answer as placement and result, Provoke
 * chooses the behaviour, and Run moves time on until cards close and the next advertisement is
 * ready.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Services;

/// <summary>Advertisements from the request to the answer, with the cards that stand for them.</summary>
public sealed class AdsTests : IDisposable
{
    private readonly Services _game = new();
    private readonly List<string> _answers = [];
    private readonly AdsContainer _ads;

    public AdsTests()
    {
        _ads = _game.Add<AdsContainer>(ads => ads.advertisements.Add(new AdsMediationSettings { staticType = StaticType.AdsAppLovin }));
        _game.Add<AdsAppLovin>(network => network.placementsList =
        [
            // Two places with one ad unit: what one earns is not the other's.
            Place("gold", AdType.Rewarded, "shared"), Place("gems", AdType.Rewarded, "shared"),
            Place("between", AdType.Interstitial), Place("banner", AdType.Banner),
        ]);
        // With a single network, quota 1 and order 0 leave no choice of network to influence the
        // tests.
        _game.With(("longs.adsquarnel", 1), ("longs.adsquarnel.order", 0)).Start();
        _game.Host.Run(2.5);
    }

    /// <summary>
    /// Searched for anew at each use, so it turns null once the card is gone.
    /// </summary>
    private SceneObject? Card => _game.Host.World.FindByName("Card");

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(AdsStandIn.Work, "gold True", "watched")]
    [InlineData(AdsStandIn.Close, "gold False", "canceled")]
    [InlineData(AdsStandIn.Fail, "gold False", "canceled")]
    [InlineData(AdsStandIn.Refuse, "gold False", "canceled")]
    public void AShowIsAnsweredOnceWithWhetherTheRewardWasEarned(string behaviour, string answer, string reported)
    {
        // Gems shares its ad unit with gold and is watched first. Its traces are then cleared, so
        // that a reward leaking over to gold would show up as a wrong gold True.
        Show("gems");
        _game.Host.Run(8);
        _answers.Clear();
        _game.Events.Clear();
        _game.Ear.Heard.Clear();
        Provoke(behaviour);
        Show("gold");
        _game.Host.Run(8);
        // Comparing the whole list also catches a second answer for the same show.
        Assert.Equal([answer], _answers);
        Assert.Equal(reported, _game.Events[^1].Data["result"]);
        Assert.Contains(Message.ResetADSTimer, _game.Ear.Messages);

        // Whatever went wrong, the next one comes by itself.
        Provoke(AdsStandIn.Work);
        _game.Host.Run(5);
        Assert.True(_ads.AdAvailable("gold"));
        Assert.Empty(_game.Host.Errors);
    }

    [Fact]
    public void RightAfterAFilmThereIsTheNext()
    {
        for (var i = 0; i < 3; i++)
        {
            Show("gold");
            // The pause lets the film end and leaves hardly any time for loading, so the next one
            // has to be ready already.
            _game.Host.Run(3.1);
        }

        Assert.Equal(["gold True", "gold True", "gold True"], _answers);
    }

    [Fact]
    public void ThePlayerMayCloseTheCardButNotTheWindowsBehind()
    {
        Show("gold");
        _game.Host.Run(1);
        // The first card is still open, so the second request is refused at once while the first
        // stays unanswered.
        Show("gold");
        Assert.Equal(["gold False"], _answers);
        var behind = _game.Add<KeyWatch>();
        // Closing early answers the first show with False, which is the second entry in the list.
        _game.Host.Hand.Press(Key.Escape);
        _game.Host.Step();
        Assert.Null(Card);
        Assert.Equal(["gold False", "gold False"], _answers);
        // The card uses up the key press, so a component behind it must not see it. Once the card
        // has gone, the same key gets through.
        Assert.Equal(0, behind.Heard);
        _game.Host.Hand.Press(Key.Escape);
        Assert.Equal(1, behind.Heard);
    }

    [Fact]
    public void AnAdvertisementBetweenScreensAnswersWhenItAppearsAndNeverWhenThereIsNone()
    {
        Show("between");
        // The answer is there before any time has passed, unlike that of a rewarded film, which
        // waits for the end.
        Assert.Equal(["between True"], _answers);
        // No new advertisement has had time to load, so this request gets neither a card nor an
        // answer.
        Show("between");
        _game.Host.Run(4);
        Assert.Null(Card);
        Assert.Single(_answers);
    }

    [Fact]
    public void ABannerThatIsStoppedBeforeItAppearsStaysAway()
    {
        _ads.ShowAds("banner", null);
        _game.Host.Run(0.5);
        // The stop comes while the banner is still on its way and must cancel it. The second half
        // shows that a banner does appear within 1.5 when nobody stops it.
        _ads.StopAds("banner");
        _game.Host.Run(2);
        Assert.Null(_game.Host.World.FindByName("Banner banner"));
        _ads.ShowAds("banner", null);
        _game.Host.Run(1.5);
        Assert.NotNull(_game.Host.World.FindByName("Banner banner"));
    }

    [Fact]
    public void ConsentIsWhatThePlayerChose()
    {
        Assert.Equal(["Advertisements may use personal data: False"], Told());
        ExtensionsBase.Reaction(StaticType.UI, Message.PrivatePolicyAgreed);
        Assert.Equal(["Advertisements may use personal data: False", "Advertisements may use personal data: True"], Told());

        // The query is lazy and reads the host's lines afresh at each call, so the second check
        // sees both entries.
        IEnumerable<string> Told() => _game.Host.Lines.Select(static line => line.Text).Where(static text => text.Contains("personal"));
    }

    private static AdsPlacementBase Place(string id, AdType type, string unit = "") =>
        new() { placementId = id, type = type, iosId = unit, logicType = AdsLogicType.AppLovin };

    /// <summary>
    /// The word travels as the text of a debug cheat; 0f fills the number's place in the
    /// parameters.
    /// </summary>
    private static void Provoke(string word) =>
        World.Current.Find<AdsStandIn>()!.Reaction(Message.Cheat, [Cheat.Debug, 0f, word]);

    private void Show(string placement) => _ads.ShowAds(placement, result => _answers.Add($"{placement} {result}"));

    /// <summary>
    /// Stands for a window behind the card and counts the frames in which Escape still reaches it.
    /// </summary>
    private sealed class KeyWatch : Component
    {
        public int Heard { get; private set; }

        protected override void OnFrame()
        {
            if (World.Input.KeyPressed(Key.Escape)) Heard++;
        }
    }
}
