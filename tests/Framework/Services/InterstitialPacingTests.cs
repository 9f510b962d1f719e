/*
 * Checks when the advertisement helper agrees to show an interstitial, with the device clock moved
 * by hand. The constructor stores the pacing numbers as player records, then adds the container
 * with its helper and starts the game. Ask turns a run of requests into a line of yes and no, so
 * an expected string reads as a timeline. The request counter and the delay live in the player's
 * records, where the tests read them back.
 */
using Xunit;

namespace Varnok.Tests.Services;

public sealed class InterstitialPacingTests : IDisposable
{
    private readonly Services _game = new();
    private readonly AdsContainer _ads;

    public InterstitialPacingTests()
    {
        _game.Add<EventsQueue>();
        _game.Player.WithResource("last", 0).WithResource("resources.ads", 0).With(new ReferencePurchase { id = "noads" }, new ReferencePurchase { id = "gems" });
        _game.With(("longs.ads.minrequestnumber", 3), ("longs.ads.freq", 2), ("longs.ads.currentrequestnumber", 0), ("longs.ads.interstitial.delay", 10), ("longs.ads.lastday", 0));
        _ads = _game.Add<AdsContainer>(ads => ads.interstitialHelper = new InterstitialAdsHelper
        {
            purchasesAds = [new ReferenceGetter(ReferenceType.Purchases, "noads")],
            timeDelay = new RequirementTimeResource { timeResource = "last" },
            priceBattleCompleteAds = new ReferencePriceAds { resourceId = "resources.ads", placementId = "between" },
        });
        _game.Start();
        new Varnok.Engine.SceneObject("front").AddComponent<StoreFront>();
    }

    private InterstitialAdsHelper Helper => _ads.interstitialHelper;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void NoneInTheFirstRequestsThenOneOfEverySoMany()
    {
        // Requests 1 to 3 fall under the minimum of three; after that every second one is due, so
        // 4 and 6 are granted. Eleven seconds between them always exceed the delay of ten.
        Assert.Equal("no no no yes no yes", Ask(6, pause: 11));
        Assert.Equal(6, _game.Long("longs.ads.currentrequestnumber").Value);
    }

    [Fact]
    public void OneThatComesTooSoonIsCountedAndDeclined()
    {
        // Request 4 is granted at 16 seconds. Request 6 comes 8 seconds later, too soon, but still
        // counts, so the next turn is request 8, after 16 seconds.
        Assert.Equal("no no no yes no no no yes", Ask(8, pause: 4));
        _game.Long("longs.ads.interstitial.delay").Set(0);
        Ask(2, pause: 4);
        // A stored delay of zero does not survive the asking: the record reads 45 afterwards.
        Assert.Equal(45, _game.Long("longs.ads.interstitial.delay").Value);
    }

    [Fact]
    public void NothingComesOnceAdvertisementsWereRemoved()
    {
        // Gems are not listed in purchasesAds, so buying them stops advertisements only while
        // removeAdsByAnyPurchase is set.
        _game.Player.Record<DataPurchase>(ReferenceType.Purchases, "gems").Count = 1;
        Assert.True(Helper.CheckAvailable());
        Helper.removeAdsByAnyPurchase = true;
        Assert.False(Helper.CheckAvailable());
        Helper.removeAdsByAnyPurchase = false;
        _game.Player.Record<DataPurchase>(ReferenceType.Purchases, "noads").Count = 1;
        Assert.Equal("no no no no", Ask(4, pause: 11));
        // Requests made after the removal are not even counted.
        Assert.Equal(0, _game.Long("longs.ads.currentrequestnumber").Value);
    }

    [Fact]
    public void TheOfferToRemoveThemComesOnceADay()
    {
        for (var i = 0; i < 2; i++) Helper.OnPayAds(true);
        Assert.Equal(1, Offers());
        _game.Host.Device.UtcNow += TimeSpan.FromDays(1);
        Helper.OnPayAds(false);
        Assert.Equal(2, Offers());

        // The queue's log lines serve as the count, which is a running total: two calls on one day
        // give 1, and a call the day after gives 2.
        int Offers() => _game.Host.Lines.Count(static line => line.Text.StartsWith("Add event to queue") && line.Text.Contains("RemoveAds"));
    }

    private string Ask(int times, int pause)
    {
        var answers = new List<string>();
        for (var i = 0; i < times; i++)
        {
            // The clock moves before the request, so even the first one comes a full pause after
            // the start.
            _game.Host.Device.UtcNow += TimeSpan.FromSeconds(pause);
            _game.Host.Step();
            answers.Add(Helper.ShowADS("") ? "yes" : "no");
        }

        return string.Join(' ', answers);
    }
}
