/*
 * Checks that given gold reaches the purse and its counter, and that windows neither swallow a
 * gift nor push each other aside. The offline tests begin with Earn, which restarts the game after
 * two hours and leaves the window with the earnings open.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>Money that was given is seen on its way: the counter waits for it.</summary>
public sealed class GiftFlightTests : IDisposable
{
    private readonly Game _game = new Game().Enter();

    public void Dispose()
    {
        Assert.Empty(_game.Host.Errors);
        _game.Dispose();
    }

    /// <summary>
    /// Looked up at each use, because Earn restarts the game.
    /// </summary>
    private PanelGold Counter => _game.Window<PanelGold>();

    [Fact]
    public void GoldOfTheTimeAwayFliesToItsCounter()
    {
        Earn();
        // A ship has just been paid: the counter still counts.
        _game.Gold += 30;
        _game.Tap("take");
        _game.Host.Run(0.2);
        // The gap must exceed the 30 just added, so it can only be explained by the gift still in
        // flight.
        Assert.True(Counter.Shown < _game.Gold - 50);
        _game.Host.Run(2);
        Assert.Equal(_game.Gold, Counter.Shown);
    }

    [Fact]
    public void WhoLooksAtTheMembershipFirstLosesNoWayToTakeTheGold()
    {
        Earn();
        // Noted before the detour, so that gold paid too early or earnings dropped on the way
        // would show.
        var (gold, earned) = (_game.Gold, _game.Slots.OfflineEarned);
        _game.Host.Hand.Tap(_game.Window<WindowOfflineEarningSarvane>().cntExtraButton!);
        _game.Host.Run(0.5);
        Assert.Equal((Page.VIP, gold, earned), (VelmoreBase.UI!.CurrentPage, _game.Gold, _game.Slots.OfflineEarned));
        _game.Host.Hand.Press(Key.Escape);
        _game.Host.Run(0.5);
        Assert.Equal((Page.OfflineEarning, gold, earned), (VelmoreBase.UI.CurrentPage, _game.Gold, _game.Slots.OfflineEarned));
        _game.Tap("take");
        _game.Host.Run(0.5);
        Assert.Equal(gold + earned, _game.Gold);
        Assert.True(MainPage.IsOpen);
    }

    /// <summary>News of a merge comes a moment later. A window that the player has opened by then stays.</summary>
    [Fact]
    public void ANewShipWaitsUntilThePlayersWindowIsClosed()
    {
        _game.Place(9, 9);
        // The merge's news is still to come when the shop opens 0.3 seconds later.
        _game.Drag(_game.Cell(0), _game.Cell(1));
        _game.Host.Run(0.3);
        _game.Tap("Shop");
        _game.Host.Run(2);
        Assert.Equal(Page.Shop, VelmoreBase.UI!.CurrentPage);
        _game.Host.Hand.Press(Key.Escape);
        _game.Host.Run(1);
        Assert.Equal(Page.LevelUp, VelmoreBase.UI.CurrentPage);
    }

    /// <summary>
    /// Ends with the earnings on offer but not yet taken.
    /// </summary>
    private void Earn()
    {
        _game.Place(5);
        _game.Restart(TimeSpan.FromHours(2));
        _game.Arrive();
        _game.Host.Run(0.5);
        Assert.Equal(Page.OfflineEarning, VelmoreBase.UI!.CurrentPage);
    }
}
