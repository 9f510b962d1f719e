using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>What the time away brings, from one start to the next.</summary>
public sealed class AwayTests : IDisposable
{
    private readonly HeadlessHost _host = new("epoch");

    public AwayTests() => _host.Run(1);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void WhoLeftAmongTheLessonsFindsEggsFromTheNextTimeAwayOn()
    {
        for (var i = 0; i < 2; i++)
        {
            new Visitor(_host).Play(10);
            Assert.True(Visitor.Units.MaxLevel > 1);
            _host.Restart(TimeSpan.FromHours(8));
            _host.Run(2);
        }

        Assert.Contains(Visitor.Epochs.Current!.DataSlots.Units, static slot => slot.State == UnitState.Hidden);
    }

    [Fact]
    public void TheNightBeforeThePiggyBankIsNotPaidAfterIt()
    {
        new Visitor(_host).Play(60);
        _host.Restart(TimeSpan.FromHours(10));
        _host.Run(2);
        BuyPiggyBank();
        _host.Restart(TimeSpan.FromSeconds(5));
        _host.Run(2);
        Assert.InRange(Visitor.Epochs.OfflineEarningTime, 1, 10);
    }

    /// <summary>The machine sleeps, wakes and sleeps again while a window lies over the board.</summary>
    [Fact]
    public void WhoWasAwayTwiceIsWelcomedOnce()
    {
        new Visitor(_host).Play(60);
        _host.Run(2);
        BuyPiggyBank();
        _host.Tap("Book");
        for (var i = 0; i < 2; i++)
        {
            _host.Sleep(TimeSpan.FromMinutes(5));
            _host.Run(1);
        }

        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        Assert.Equal(Page.OfflineEarning, VelmoreBase.UI!.CurrentPage);
        _host.Tap("take");
        Assert.Equal(Page.Base, VelmoreBase.UI.CurrentPage);
    }

    /// <summary>The last absence is longer than the piggy bank holds.</summary>
    [Fact]
    public void TheTimeThatIsShownBelongsToTheCoinsAlsoAfterSeveralAbsences()
    {
        new Visitor(_host).Play(60);
        BuyPiggyBank();
        _host.Restart(TimeSpan.FromMinutes(5));
        _host.Run(2);
        _host.Sleep(TimeSpan.FromMinutes(10));
        _host.Run(1);
        AssertBelongs(900);
        _host.Restart(TimeSpan.FromHours(20));
        _host.Run(2);
        AssertBelongs(Visitor.Epochs.OfflineEarningCup);

        static void AssertBelongs(double seconds)
        {
            Assert.Equal(seconds, Visitor.Epochs.OfflineEarningTime, 10.0);
            Assert.Equal(Visitor.Epochs.OfflineEarningTime * Visitor.Epochs.EarningInSecond, Visitor.Epochs.OfflineEarned, 1.0);
        }
    }

    [Fact]
    public void WhoIsWelcomedCanDoubleAtOnce()
    {
        new Visitor(_host).Play(60);
        BuyPiggyBank();
        _host.Restart(TimeSpan.FromHours(1));
        for (var i = 0; i < 50 && VelmoreBase.UI?.CurrentPage != Page.OfflineEarning; i++) _host.Run(0.1);
        _host.Tap("double");
        Assert.True(_host.World.Find<AdsStandIn>()!.IsOpen);
    }

    /// <summary>The video pays for that sleep, too.</summary>
    [Fact]
    public void WhoFallsAsleepWhileAVideoDoublesIsNotWelcomedToNothing()
    {
        new Visitor(_host).Play(60);
        BuyPiggyBank();
        _host.Restart(TimeSpan.FromMinutes(5));
        _host.Run(2);
        _host.Tap("double");
        _host.Sleep(TimeSpan.FromMinutes(5));
        Assert.True(_host.World.Find<AdsStandIn>()!.IsOpen);
        _host.Run(20);
        Assert.Equal(0, Visitor.Epochs.OfflineEarned);
        Assert.NotEqual(Page.OfflineEarning, VelmoreBase.UI!.CurrentPage);
    }

    private static void BuyPiggyBank()
    {
        Balance.FastGame.Resource("resources.pentrix.coins").Set(900);
        Assert.True(ExtensionsBase.GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonus.time.offline")!.Buy(Balance.FastGame.Payer));
    }
}
