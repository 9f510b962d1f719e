using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class TimeAwayTests : IDisposable
{
    private readonly Game _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>A ship at sea is paid for the time since its last payment, but not in full when nobody played.</summary>
    [Theory]
    [InlineData("closed", true)]
    [InlineData("closed", false)]
    [InlineData("asleep", true)]
    [InlineData("asleep", false)]
    [InlineData("clock set forward", true)]
    public void ShipsAtSeaEarnLittleWhileNobodyPlays(string how, bool knowsGame)
    {
        _game.Enter(knowsGame);
        _game.Place(8);
        _game.Slot(0).SetState(UnitState.Busy);
        _game.Host.Run(20);
        var (before, income) = (_game.Gold, _game.Slots.EarningInSecond);
        var away = TimeSpan.FromHours(10);
        if (how == "asleep") _game.Host.Sleep(away);
        else if (how == "clock set forward") _game.Host.Device.UtcNow += away;
        else _game.Restart(away);
        _game.Enter(knowsGame);
        _game.Host.Run(20);
        var hours = (_game.Gold - before + _game.Slots.OfflineEarned) / income / 3600;
        Assert.InRange(hours, 0.1, 3);
    }

    /// <summary>Nothing is lost between the earnings, the question for a rating and the gift of the day.</summary>
    [Fact]
    public void WhoComesBackIsGreetedByOneWindowAfterTheOther()
    {
        _game.Enter();
        // Only who has come some way is asked.
        _game.Place(1, 2, 3, 4);
        _game.Place(5);
        _game.Host.Run(5);
        _game.Restart(TimeSpan.FromDays(1));
        _game.Arrive();
        _game.Host.Run(0.5);
        Assert.Equal(Page.OfflineEarning, VelmoreBase.UI!.CurrentPage);
        _game.Tap("take");
        _game.Host.Run(1.5);
        Assert.Equal(Page.RateUs, VelmoreBase.UI.CurrentPage);
        _game.Host.Hand.Press(Key.Escape);
        _game.Host.Run(1.5);
        Assert.Equal(Page.DailyBonus, VelmoreBase.UI.CurrentPage);
    }

    [Fact]
    public void WhoComesBackCanDoubleTheEarningsAtOnce()
    {
        _game.Enter();
        _game.Place(5);
        _game.Host.Run(5);
        _game.Restart(TimeSpan.FromHours(1));
        _game.Arrive();
        _game.Host.Run(0.2);
        _game.Host.Hand.Tap(_game.Window<WindowOfflineEarningSarvane>().btnADS!.Object);
        _game.Host.Run(0.2);
        Assert.NotNull(_game.World.Find<AdsCard>());
    }
}
