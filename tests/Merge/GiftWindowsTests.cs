/*
 * Uses the wheel, the daily gift and the gold exchange in a running game and checks that each
 * gives its due just once. Taps are mostly doubled to catch a second payment or gift, and restarts
 * show what has been saved. The game starts through Begin, so the lessons are still open, and
 * tests that need the daily gift to appear mark them as done first.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

/// <summary>The windows that give something, used in the running game.</summary>
public sealed class GiftWindowsTests : IDisposable
{
    private readonly Game _game = new Game().Begin();

    public void Dispose()
    {
        // Disposed first, so errors raised while the game ends are counted too.
        _game.Dispose();
        Assert.Empty(_game.Host.Errors);
    }

    private static DataResource Gems => Game.Resource("resources.gems");

    private WindowRoulette Wheel => _game.Window<WindowRoulette>();

    private WindowDailyBonusCommon Daily => _game.Window<WindowDailyBonusCommon>();

    private static Page CurrentPage => VelmoreBase.UI!.CurrentPage;

    [Fact]
    public void PaidSpinEndsOnItsPrize()
    {
        OpenWheelThatGivesGems();
        DoubleTap(Wheel.priceButton!);
        // The price is gone and the prize not yet shown in the purse, although the spin is under
        // way.
        Assert.Equal(0, Gems.Value);

        // Neither the back key nor a request for another page may take the wheel away while it
        // turns.
        _game.Host.Hand.Press(Key.Escape);
        _game.Open(Page.Base);
        Assert.True(Wheel.OnScreen);
        _game.Host.Run(12);
        Assert.Equal((100, Page.CongratulationRoulette), (Gems.Value, CurrentPage));
        var prize = Assert.Single(_game.Ear.Heard, static heard => heard.Parameters.Get<Page>() == Page.CongratulationRoulette && heard.Message == Message.RequestPage);
        // The second parameter names the page the celebration was called from.
        Assert.Equal(Page.Roulette, prize.Parameters.Get<Page>(1));
        // The remainder folds whole turns away, so 720 counts as 0 and 359.999 as -0.001: the
        // winning place must stand upright.
        Assert.Equal(0, MathF.IEEERemainder(Angles.ToEuler(Wheel.rewardPlaces[0].Rotation).Z, 360), 2);
    }

    [Fact]
    public void AWonPrizeIsCelebratedOnce()
    {
        OpenWheelThatGivesGems();
        _game.Press(Wheel.priceButton!);
        _game.Host.Run(12);
        _game.Tap("great");
        _game.Tap("ItemResource [resources.gems]");
        _game.Host.Run(0.5);
        // Were the prize celebrated twice, the second celebration would be the current page here
        // instead of the wheel.
        _game.Tap("close");
        Assert.Equal((true, Page.Roulette), (Wheel.OnScreen, CurrentPage));
    }

    [Fact]
    public void PrizeOfAnInterruptedSpinIsThereAtTheNextStart()
    {
        OpenWheelThatGivesGems();
        DoubleTap(Wheel.priceButton!);
        _game.Restart();
        _game.Begin();
        // The prize must have been settled and saved before the wheel came to rest.
        Assert.Equal(100, Gems.Value);
    }

    [Fact]
    public void WheelWithoutGemsLeadsToTheShopForThem()
    {
        // Too little for a spin, so the sum has to stay untouched.
        Gems.Set(9);
        _game.Open(Page.Roulette);
        DoubleTap(Wheel.priceButton!);
        Assert.Equal((9, Page.GemShop), (Gems.Value, CurrentPage));
    }

    [Fact]
    public void DailyGiftIsTakenOnceForEachOffer()
    {
        _game.Tutorial.IsCompleted = true;
        Arrive();
        Assert.Equal(Page.DailyBonus, CurrentPage);
        DoubleTap(Daily.buttonGet!);
        _game.Host.Run(1.5);
        // The second tap must add nothing to the 13.
        Assert.Equal((13, Page.Base), (Gems.Value, CurrentPage));

        _game.Open(Page.DailyBonus);
        Assert.False(Daily.buttonGet!.Interactable);
        _game.Restart();
        _game.Begin();
        _game.Open(Page.DailyBonus);
        // That the gift was taken has to survive the restart.
        Assert.False(Daily.buttonGet!.Interactable);

        _game.Tutorial.IsCompleted = true;
        // In the same run, a day later: one hour of no income, then gems again.
        foreach (var gems in new[] { 13, 18 })
        {
            // The first sleep leads to the gift without gems, so 13 stays; the second brings 5
            // more, which makes 18.
            _game.Host.Sleep(TimeSpan.FromHours(21));
            Arrive();
            DoubleTap(Daily.buttonGet!);
            _game.Host.Run(1.5);
            Assert.Equal(gems, Gems.Value);
        }
    }

    /// <summary>
    /// One premium costs 1000 gold, so 5300 buys at most 5. 99 and 5,000 are cut to 5 and 0 is
    /// raised to 1, while the wrongly grouped 12,34, 2x and an empty line buy nothing.
    /// </summary>
    [Theory]
    [InlineData("max", 5)]
    [InlineData("3", 3)]
    [InlineData("99", 5)]
    [InlineData("0", 1)]
    [InlineData("5,000", 5)]
    [InlineData("12,34", 0)]
    [InlineData("2x", 0)]
    [InlineData("", 0)]
    public void ExchangeTakesWhatWasChosen(string choice, int bought)
    {
        Game.Resource("resources.gold").Set(5300);
        _game.Open(Page.CurrencyExchange);
        var window = _game.Window<WindowConverter>();
        var field = window.inputFieldAmount!;
        if (choice == "max")
        {
            DoubleTap(window.buttonMax!);
            // Going beyond the maximum must leave it at 5.
            DoubleTap(window.buttonPlus!);
        }
        else
        {
            _game.Host.Hand.Tap(field.Object);
            // Selects the whole line, so that the choice replaces it instead of being added to it.
            _game.Host.Hand.Press(Key.A, Key.LeftControl);
            _game.Host.Hand.Press(Key.Delete);
            _game.Host.Hand.Type(choice);
            // Gold that comes in meanwhile leaves the line alone.
            Game.Resource("resources.gold").Increment(1);
            Assert.Equal(choice, field.Value);
        }

        // After a purchase the line reads 1, so a second tap that counted would turn 3 into 4.
        DoubleTap(window.buttonExchange!);
        // For 3 bought, 5301 gold becomes 2301, which is 2 whole thousands, or 5 - 3.
        Assert.Equal((bought, 5 - bought), (Game.Resource("resources.premium").Value, Math.Floor(Game.Resource("resources.gold").Value / 1000)));
        // What was not understood stays to be mended.
        Assert.Equal(bought == 0 ? choice : "1", field.Value);
    }

    private void OpenWheelThatGivesGems()
    {
        // Changes the loaded table before the window opens: with all the weight on the first prize
        // the draw has one outcome.
        var prizes = ExtensionsBase.GetRef<ReferenceLootBox>(ReferenceType.LootBox, "roulettes.main")!.rewards.items;
        foreach (var prize in prizes) prize.weight = prize == prizes[0] ? 1 : 0;
        _game.Open(Page.Roulette);
    }

    /// <summary>
    /// The extra second gives the daily gift time to open by itself.
    /// </summary>
    private void Arrive()
    {
        _game.Open(Page.Base);
        _game.Host.Run(1);
    }

    private void DoubleTap(Button button)
    {
        _game.Host.Hand.Tap(button.Object);
        _game.Host.Hand.Tap(button.Object);
        _game.Host.Run(0.3);
    }
}
