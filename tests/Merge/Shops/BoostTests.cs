/*
 * Checks the boosts: time bought or won by video, balloons with offers, warps that pay income at
 * once, and lasting grades. The constructor runs the game until advertisements are ready and
 * closes what has opened, so each test begins on a clear screen. Ads then decides how the next
 * videos end, and Send puts a balloon in the sky without waiting for one. Time passes through
 * Host.Run, or jumps when the device's clock is set.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class BoostTests : IDisposable
{
    private readonly Game _game = new Game().Enter();

    public BoostTests()
    {
        // The advertisements are loaded by then, and the daily gift has been shown.
        _game.Host.Run(6);
        _game.Close();
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(AdsStandIn.Work, 300)]
    [InlineData(AdsStandIn.Close, 0)]
    [InlineData(AdsStandIn.Refuse, 0)]
    public void AVideoBringsSpeedOnlyIfItWasWatched(string behaviour, int seconds)
    {
        Ads(behaviour);
        _game.Open(Page.SpeedBoost);
        // The next one can be watched at once.
        for (var video = 1; video <= 2; video++)
        {
            _game.Press(_game.Window<WindowSpeedBoostSarvane>().adsButton!);
            Assert.Equal(behaviour == AdsStandIn.Refuse, _game.World.Find<PanelWarning>()!.selfRect!.Object.ActiveSelf);
            _game.Host.Run(6);
            // The time left is negative when no boost runs, so it is raised to 0. After the second
            // watched video 585 to 600 seconds pass; the margin of 15 covers the time run since
            // the first.
            Assert.InRange(Math.Max(0, Speed.Left.current), (video * seconds) - 15, video * seconds);
        }
    }

    [Fact]
    public void BoughtTimeAddsUpToItsCapAndCountsDown()
    {
        // Gems for four purchases, of which three are spent, so the price of one remains.
        Game.Resource("resources.gems").Set(4 * Speed.Reference!.price!.amount);
        _game.Open(Page.SpeedBoost);
        var window = _game.Window<WindowSpeedBoostSarvane>();
        for (var i = 0; i < 4; i++) _game.Press(window.priceButton!);
        // The fourth would bring nothing, so it costs nothing.
        Assert.Equal(Speed.Reference.price.amount, Game.Resource("resources.gems").Value);
        Assert.InRange(Speed.Left.current, 895, 900);
        // At the cap a video would bring nothing either, so its button is closed.
        Assert.False(window.adsButton!.Interactable);
        _game.Host.Run(62);
        // 900 seconds less 62 leave 838, which is 0.93 of the cap and reads 13:58.
        Assert.InRange(window.timeProgress!.Value, 0.92f, 0.94f);
        Assert.StartsWith("13:", window.textTimer!.Value);

        // One more fills it up again, though not all of it fits.
        _game.Press(window.priceButton!);
        Assert.InRange(Speed.Left.current, 895, 900);

        Game.Resource("resources.gems").Set(0);
        // These seconds make room below the cap again. Without them the purchase could be refused
        // for being full and not for the lack of gems.
        _game.Host.Run(100);
        _game.Press(window.priceButton!);
        Assert.True(_game.Window<WindowShopGemSarvane>().OnScreen);
    }

    [Fact]
    public void AClockThatIsSetBackLeavesNoEndlessBoost()
    {
        Speed.Activate();
        // Measured against an end time fixed before, the boost would now seem to last 30 days
        // longer. The time left must stay within the cap and still run out.
        _game.Host.Device.UtcNow -= TimeSpan.FromDays(30);
        _game.Host.Run(1);
        Assert.InRange(Speed.Left.current, 0, 900);
        _game.Host.Run(901);
        Assert.True(Speed.Left.current < 0);
    }

    [Fact]
    public void ThreeGoldenBoxesComeForAVideoAndTheBalloonIsGone()
    {
        var offer = ExtensionsBase.GetData<DataRandomBonus>(ReferenceType.RandomBonuses, "randomBonuses.goldbox")!;
        var balloon = Send(offer);
        // The balloon starts outside the screen, so it needs these seconds before it can be
        // tapped.
        _game.Host.Run(4);
        _game.Host.Hand.Tap(balloon.Object);
        _game.Host.Run(0.5);
        var window = _game.Window<WindowRandomBonusSarvane>();
        Assert.True(window.OnScreen);

        Ads(AdsStandIn.Close);
        _game.Press(window.adsButton!);
        _game.Host.Run(2);
        // A video closed early counts as no purchase, and both the window and the balloon stay for
        // another try.
        Assert.Equal((true, true, 0), (window.OnScreen, balloon.Exists(), offer.Boughts.Count));

        Ads(AdsStandIn.Work);
        _game.Host.Device.UtcNow += TimeSpan.FromMinutes(3);
        _game.Host.Run(4);
        _game.Press(window.adsButton!);
        _game.Host.Run(4);
        Assert.Equal((false, false, 1), (window.OnScreen, balloon.Exists(), offer.Boughts.Values.Sum()));
        Assert.Contains(_game.Ear.Heard, static heard => heard.Message == Message.RequestPage && heard.Parameters.Get<Page>() == Page.BonusInfo);
    }

    [Fact]
    public void ABalloonThatNobodyTapsFliesOff()
    {
        var offer = ExtensionsBase.GetData<DataRandomBonus>(ReferenceType.RandomBonuses, "randomBonuses.earning")!;
        var balloon = Send(offer);
        var screen = _game.World.Find<Canvas>()!.Rect.OnScreen();
        Assert.False(screen.Contains(Place()));
        for (var second = 4; second < 15; second++)
        {
            // The first round runs 4 seconds to let the balloon come in, the others one second
            // each, so its centre is checked at seconds 4 to 14.
            _game.Host.Run(second == 4 ? 4 : 1);
            Assert.True(screen.Contains(Place()));
        }

        // At second 19 the balloon must be gone.
        _game.Host.Run(5);
        Assert.False(balloon.Exists());

        System.Numerics.Vector2 Place() => balloon.Rect.OnScreen().Center;
    }

    [Fact]
    public void AWarpPaysTheIncomeOfItsTimeAndNamesIt()
    {
        _game.Place(5);
        _game.Open(Page.BoostShop);
        var row = _game.World.Find<ItemShopBoostSarvanes>()!;
        // The gems match the price exactly: the first warp leaves 0, and the second has to lead to
        // the gem shop.
        Game.Resource("resources.gems").Set(ExtensionsBase.GetRef<ReferenceTimeWarp>(ReferenceType.TimeWarps, "timeWarps.1h")!.price.amount);
        var (before, income) = (_game.Gold, _game.Slots.EarningInSecond);
        _game.Press(row.buyButton!);
        // An income of 10 a second would pay 36000 for the hour.
        Assert.Equal((before + (3600 * income), 0), (_game.Gold, Game.Resource("resources.gems").Value));
        Assert.Contains(_game.Ear.Heard, static heard => heard.Message == Message.SetPage && heard.Parameters.Get<Page>() == Page.CongratulationBoost && heard.Parameters.Get<ReferenceRewardEarning>() != null);

        _game.Open(Page.BoostShop);
        _game.Press(row.buyButton!);
        Assert.True(_game.Window<WindowShopGemSarvane>().OnScreen);
    }

    /// <summary>A boost may end while the player looks at the warps.</summary>
    [Fact]
    public void AWarpNamesWhatItPaysNow()
    {
        _game.World.Find<CaseGenerator>()!.minTutorialStep = int.MaxValue;
        _game.Place(5, 0, 0, 0);
        _game.Open(Page.BoostShop);
        var (plain, income) = (Told(), _game.Slots.EarningInSecond);
        Speed.Activate();
        _game.Host.Run(0.2);
        Assert.NotEqual(plain, Told());
        // Half as much again, as it promises, and not for the ships' speed once more.
        Assert.Equal(1.5 * income, _game.Slots.EarningInSecond, 1e-6 * income);
        // Together with the 0.2 seconds above this passes the boost's 300 seconds, so the text
        // must return to the plain one.
        _game.Host.Run(302);
        Assert.Equal(plain, Told());
        _game.Place(5, 5);
        Assert.NotEqual(plain, Told());

        // Joins the texts below the reward, so a change in any of them makes the result differ.
        string Told() => string.Join(' ', _game.World.Find<ItemShopBoostSarvanes>()!.itemRewardPricePlacer!.Object.GetComponentsInChildren<Text>().Select(static text => text.Value));
    }

    [Fact]
    public void ALastingBoostIsRaisedUpToItsLastGrade()
    {
        Game.Resource("resources.premium").Set(1e30);
        var watch = ExtensionsBase.GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonuses.offlineEarnings")!;
        var last = watch.Reference!.Grades.items[^1];
        // One grade below the last, so the first press reaches the end and the second has nothing
        // left to buy. There is more than enough money, so the price can't be what stops it.
        watch.Grade = last.level - 1;
        _game.Open(Page.MabrekBooster);
        var row = _game.World.Find<ItemShopMabrekSarvanes>()!;
        Assert.Equal((Percent(watch.CurrentGrade!), Percent(last)), (row.amountFromText!.Value, row.amountToText!.Value));
        for (var i = 0; i < 2; i++) _game.Press(row.buyButton!);
        Assert.Equal((last.level, Percent(last), false, false), (watch.Grade, row.amountFromText.Value, row.itemPricePlacer!.Object.ActiveSelf, row.buyButton!.Interactable));

        static string Percent(ReferenceBonusGrade grade) => grade.settings.list[0].ToPercent() + "%";
    }

    [Fact]
    public void LastingBoostsLeadBackToTheOthersAlsoAfterAnExchange()
    {
        _game.Open(Page.BoostShop);
        _game.Tap("lasting");
        _game.Host.Tap("ItemResource [resources.premium]");
        // Each round checks the page and then closes it: the exchange leads to the lasting boosts,
        // and these to the boost shop.
        foreach (var page in new[] { Page.CurrencyExchange, Page.MabrekBooster, Page.BoostShop })
        {
            Assert.Equal(page, VelmoreBase.UI!.CurrentPage);
            _game.Host.Tap("close");
        }
    }

    private static DataTimeBonus Speed => ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, "timeBonuses.speedboost")!;

    private ItemRandomBonus Send(DataRandomBonus offer)
    {
        var sky = _game.World.Find<PanelRandomBonus>()!;
        // Creates the balloon directly under the sky's root and on its way, so the test doesn't
        // depend on when an offer would come by itself.
        return UIItemType.ItemRandomBonus.Create<ItemRandomBonus>(sky.root!, offer, sky.way)!;
    }

    /// <summary>
    /// Sets the outcome by a cheat message. It holds until another is sent, so a test can change it
    /// between two videos.
    /// </summary>
    private void Ads(string behaviour) => _game.World.Find<AdsStandIn>()!.Reaction(Message.Cheat, [Cheat.Debug, behaviour]);
}
