using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

/// <summary>Whoever offers something for a video keeps the promise once, or says a word and lets the player go on.</summary>
public sealed class VideoTests : IDisposable
{
    private readonly Game _game = new Game().Enter();

    public VideoTests()
    {
        // The videos are loaded by then, and what greets the player has been shown.
        _game.Host.Run(6);
        _game.Close();
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("speed")]
    [InlineData("income")]
    [InlineData("boxes")]
    [InlineData("wheel")]
    [InlineData("ship")]
    [InlineData("better ship")]
    [InlineData("earnings")]
    public void APromiseIsKeptOnceWhateverWentWrongBefore(string offer)
    {
        var (button, kept) = Prepare(offer);
        foreach (var trouble in new[] { AdsStandIn.Refuse, AdsStandIn.Close, AdsStandIn.Fail })
        {
            Provoke(trouble);
            var warning = _game.World.Find<PanelWarning>()!.selfRect!.Object;
            button.Press();
            _game.Host.Run(1.5);
            Assert.Null(_game.World.Find<AdsCard>());
            // The shop asks another price for a ship when there is no video.
            if (trouble != AdsStandIn.Refuse || offer != "ship") Assert.True(warning.ActiveInHierarchy, $"not a word after {trouble}");
            Assert.Equal(0, kept());
            Provoke(AdsStandIn.Work);
            _game.Host.Run(4.5);

            // No offer rests after a video that nobody has seen. Prices in the shop follow what comes in.
            Game.Resource("resources.experience").Increment(1);
            _game.Host.Step(2);
        }

        button.Press();
        button.Press();
        _game.Host.Run(offer == "wheel" ? 15 : 4);
        Assert.Equal(1, kept());
        Assert.Empty(_game.Host.Errors);
    }

    /// <summary>Opens the window that makes the offer, and tells its button and how often the promise was kept.</summary>
    private (Button Button, Func<double> Kept) Prepare(string offer)
    {
        switch (offer)
        {
            case "speed":
                _game.Open(Page.SpeedBoost);
                return (_game.Window<WindowSpeedBoostSarvane>().adsButton!, () => Boosts("timeBonuses.speedboost"));
            case "income":
                _game.Open(Page.RandomBonus, Balloon("randomBonuses.earning"));
                return (_game.Window<WindowRandomBonusSarvane>().adsButton!, static () => Boosts("timeBonuses.earningboost"));
            case "boxes":
                _game.Open(Page.RandomBonus, Balloon("randomBonuses.goldbox"));
                return (_game.Window<WindowRandomBonusSarvane>().adsButton!, static () => Balloon("randomBonuses.goldbox").Boughts.Values.Sum());
            case "wheel":
                _game.Open(Page.Roulette);
                return (_game.Window<WindowRoulette>().adsButton!, () => _game.Ear.Heard.Count(static heard => heard.Message == Message.RequestPage && heard.Parameters.Get<Page>() == Page.CongratulationRoulette));
            case "ship":
                foreach (var level in new[] { 5, 6 }) _game.Units.GetUnitByLevel(level)!.IncrementOwnNumber(false);
                _game.Open(Page.Shop);
                return (_game.World.FindByName("ItemShopUnit[units.ship003]")!.GetComponent<ItemShopUnitSarvanes>()!.buttonBuy!, () => _game.Units.GetUnitByLevel(3)!.BuyNumber);
            case "better ship":
                _game.Place(2);
                _game.Open(Page.UnitFreeUpgrade, _game.Slot(0));
                return (_game.Window<WindowUnitFreeUpgradeSarvane>().adsButton!, () => _game.Levels[0] - 2);
            default:
                _game.Place(5);
                _game.Host.Device.UtcNow += TimeSpan.FromHours(2);
                _game.Host.Step();
                var (earned, gold) = (_game.Slots.GetOfflineEarningValue(), _game.Gold);
                // Nothing more comes in from here on.
                _game.World.Find<CaseGenerator>()!.minTutorialStep = int.MaxValue;
                _game.Place(0, 0, 0, 0);
                _game.Open(Page.OfflineEarning);
                return (_game.Window<WindowOfflineEarningSarvane>().btnADS!, () => (_game.Gold - gold) / (2 * earned));
        }
    }

    private static double Boosts(string id) =>
        Math.Ceiling(Math.Max(0, ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, id)!.Left.current) / 300);

    private static DataRandomBonus Balloon(string id) => ExtensionsBase.GetData<DataRandomBonus>(ReferenceType.RandomBonuses, id)!;

    private void Provoke(string word) => _game.World.Find<AdsStandIn>()!.Reaction(Message.Cheat, [Cheat.Debug, 0f, word]);
}
