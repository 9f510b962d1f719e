/*
 * Checks the slots of a board: how a unit enters one, what ships earn while nobody plays, and how
 * the number of slots and of sailing ships is limited. Tests start the Board themselves, because
 * some change its table first. Time moves only through the player's host, by Run for play and
 * Sleep for absence, and Restart loads the saved state again after a given time away. A board
 * begins with four slots and 1000 gold unless a test changes that.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class SlotTests : IDisposable
{
    private readonly Board _board = new();

    public void Dispose() => _board.Dispose();

    /// <summary>
    /// The action alone decides the state, the box and whether the unit counts as newly owned.
    /// Moved adds nothing to OwnNumber, since the unit was there before, and only Merged raises
    /// OnMerge. Each entry raises one change.
    /// </summary>
    [Theory]
    [InlineData(UnitAction.Bought, UnitState.Hidden, UnitBoxType.Shop, 1)]
    [InlineData(UnitAction.Generated, UnitState.Hidden, UnitBoxType.Usual, 1)]
    [InlineData(UnitAction.GeneratedGold, UnitState.Hidden, UnitBoxType.Gold, 1)]
    [InlineData(UnitAction.GeneratedSpeed, UnitState.Hidden, UnitBoxType.Speed, 1)]
    [InlineData(UnitAction.BoughtFast, UnitState.Normal, UnitBoxType.Usual, 1)]
    [InlineData(UnitAction.Merged, UnitState.Normal, UnitBoxType.Usual, 1)]
    [InlineData(UnitAction.Moved, UnitState.Normal, UnitBoxType.Usual, 0)]
    public void AUnitEntersAsItsWayInSays(UnitAction action, UnitState state, UnitBoxType box, int owned)
    {
        _board.Start();
        var (changes, merges, slot) = (0, 0, _board.Slot(0));
        slot.OnChangedItem += () => changes++;
        _board.Units.OnMerge += () => merges++;
        slot.SetUnit(Board.Id(1), action);
        Assert.Equal((state, box, owned, 1), (slot.State, slot.BoxType, _board.Unit(1).OwnNumber, changes));
        Assert.Equal(action == UnitAction.Merged ? 1 : 0, merges);
        // Removing empties the slot and puts its state back to Hidden, but OwnNumber stays,
        // because it counts units gained and not units present.
        slot.SetUnit("", UnitAction.Removed);
        Assert.Equal((UnitState.Hidden, owned, 4), (slot.State, _board.Unit(1).OwnNumber, _board.Slots.Free));
    }

    [Fact]
    public void ShipsEarnWhileTheGameIsClosedAndNotTwice()
    {
        _board.Start().Place(1, 3);
        _board.Slot(0).SetState(UnitState.Busy);
        _board.Slot(2).SetUnit(Board.Id(5), UnitAction.Generated);
        // Collects from the sailing ship during play: 30 rounds of 10 seconds at 2 gold make at
        // most 600, which is the slack in the last check on gold.
        for (var i = 0; i < 30; i++)
        {
            _board.Player.Host.Run(10);
            _board.Slot(0).Earning(1);
        }

        _board.Restart(away: 1000);

        // 2 gold a second at sea and 6 at rest, both since the last save; a closed box earns nothing.
        Assert.InRange(_board.Slots.GetOfflineEarningValue(), 8000, 8000 + (8 * 21));
        // Reading the value brings OfflineEarned up to date. Asking again right away may add at
        // most 1, so the same seconds are not counted twice.
        var earned = _board.Slots.OfflineEarned;
        Assert.InRange(_board.Slots.GetOfflineEarningValue() - earned, 0, 1);

        // What was not collected is still there after the next start, with what came on top.
        _board.Player.Host.Run(11);
        _board.Restart(away: 100);
        // Another 100 seconds at 2 + 6 gold make 800. The room up to 1000 is for the time between
        // the last save and the close.
        Assert.InRange(_board.Slots.GetOfflineEarningValue() - earned, 800, 1000);
        earned = _board.Slots.OfflineEarned;
        Assert.True(_board.Slots.GetOfflineEarning(_board.Payer, OfflineEarningGettingType.Usual));
        Assert.Equal(0, _board.Slots.OfflineEarned);
        Assert.InRange(_board.Gold - earned, 1000, 1000 + (2 * 300));
    }

    [Fact]
    public void ShipsEarnWhileTheMachineSleepsButNotWhileSomebodyPlays()
    {
        _board.Start().Place(1);
        _board.Player.Host.Run(20);
        _board.Player.Host.Sleep(TimeSpan.FromHours(1));
        _board.Slots.Send();
        _board.Player.Host.Run(20);
        _board.Payer.SaveImmediate();
        // Only the hour asleep counts: 3600 seconds at 2 gold are 7200. The 20 seconds played on
        // either side would add 40 each, far outside the tolerance of 2.
        Assert.Equal(2 * 3600, _board.Slots.GetOfflineEarningValue(), 2.0);
    }

    [Fact]
    public void OfflineEarningsStayUntilSomebodyHasPaidForThem()
    {
        _board.Start().Place(1);
        _board.Player.Host.Sleep(TimeSpan.FromSeconds(100));
        Assert.Equal(200, _board.Slots.GetOfflineEarningValue(), 3);
        bool Collect(OfflineEarningGettingType type) => _board.Slots.GetOfflineEarning(_board.Payer, type);

        Assert.True(Collect(OfflineEarningGettingType.Ads));
        _board.Store.End(watched: false);
        Assert.Equal((1000, 200), (_board.Gold, Math.Round(_board.Slots.OfflineEarned)));
        Assert.True(Collect(OfflineEarningGettingType.Gems));
        // Gems triple the sum: 1000 + 3 * 200 = 1600. The advertisement that was not watched to
        // its end left the 200 in place, so they could still be collected here.
        Assert.Equal((1600, 5), (Math.Round(_board.Gold), _board.Gems));
        Assert.False(Collect(OfflineEarningGettingType.Gems));
        Assert.Equal(5, _board.Gems);

        _board.Player.Host.Sleep(TimeSpan.FromSeconds(100));
        _board.Slots.GetOfflineEarningValue();
        _board.Player.Resource("resources.gems").Set(0);
        // Without gems the payment is refused and the earnings wait. The watched advertisement
        // then doubles them: 1600 + 2 * 200 = 2000.
        Assert.False(Collect(OfflineEarningGettingType.Gems));
        Collect(OfflineEarningGettingType.Ads);
        _board.Store.End(watched: true);
        Assert.Equal(2000, _board.Gold, 3);
    }

    [Fact]
    public void APaymentAndItsStampAreSavedTogetherWithoutAWordToTheViews()
    {
        _board.Start().Place(1);
        _board.Slot(0).SetState(UnitState.Busy);
        _board.Player.Host.Run(20);
        var changes = 0;
        _board.Slots.OnChangedCollection += () => changes++;
        _board.Player.Host.Sleep(TimeSpan.FromSeconds(100));
        // 20 seconds played and 100 asleep, at 2 gold and with a factor of 2, make 480. The
        // payment must raise no change of the collection.
        Assert.Equal(480, _board.Slot(0).Earning(2), 3);
        Assert.Equal(0, changes);
        _board.Player.Host.Run(11);
        _board.Restart(away: 0);
        Assert.Equal(1480, _board.Gold, 3);
        // About 11 seconds have passed since the payment, worth some 22 gold. Had the gold been
        // saved without its stamp, the 120 seconds already paid for would be counted again here.
        Assert.InRange(_board.Slot(0).Earning(1), 0, 25);
    }

    [Fact]
    public void AClockThatWasSetBackTakesNoGold()
    {
        _board.Start().Place(1, 1);
        _board.Slot(0).SetState(UnitState.Busy);
        _board.Player.Host.Run(11);
        _board.Restart(away: -100_000);
        // The saved time now lies in the future, which must give zero and not a negative sum.
        // Earning goes on from the new clock: 10 seconds for two ships at 2 gold are 40.
        Assert.Equal(0, _board.Slot(0).Earning(1));
        Assert.Equal(0, _board.Slots.GetOfflineEarningValue());
        _board.Player.Host.Sleep(TimeSpan.FromSeconds(10));
        Assert.Equal(40, _board.Slots.GetOfflineEarningValue(), 3);
    }

    [Fact]
    public void TheBoardGrowsToItsLimitAndNeverLosesAShip()
    {
        _board.Table.defaultSlots = 3;
        _board.Start();
        Assert.Equal(3, _board.Slots.Items.Count);
        _board.Player.Host.Run(11);
        _board.Table.defaultSlots = 4;
        _board.Restart(away: 0);
        Assert.Equal(4, _board.Slots.Items.Count);
        _board.Slots.IncrementSlots(50);
        Assert.Equal(15, _board.Slots.Items.Count);

        _board.Place(1, 0, 2, 0, 3);
        // Shrinking from 15 to 4 takes empty slots from the end and passes over the ship in the
        // fifth, so the earlier gap survives.
        _board.Slots.IncrementSlots(-11);
        Assert.Equal([1, 0, 2, 3], _board.Levels());
        // One slot would be left by the numbers, but the three ships each keep theirs.
        _board.Slots.IncrementSlots(-3);
        Assert.Equal([1, 2, 3], _board.Levels());
        _board.Slots.IncrementSlots(1);
        // The ships left come from the first, third and fifth slots, so an id made from the count
        // alone could meet one in use. The new slot must get an id of its own.
        Assert.Equal(4, _board.Slots.Items.Select(slot => slot.Id).Distinct().Count());
        _board.Player.Host.Run(11);
        _board.Restart(away: 0);
        Assert.Equal([1, 2, 3, 0], _board.Levels());
    }

    [Fact]
    public void TheTrackTakesOnlySoManyShips()
    {
        _board.Start().Place(1, 1, 1);
        Assert.True(_board.Slots.HasFreeWay);
        for (var i = 0; i < 3; i++) _board.Slot(i).SetState(UnitState.Busy);
        Assert.False(_board.Slots.HasFreeWay);
        _board.Player.Host.Run(11);
        _board.Restart(away: 0);
        // After loading, only the first two ships are still at sea; the third is put to rest and
        // not lost.
        Assert.Equal([UnitState.Busy, UnitState.Busy, UnitState.Normal, UnitState.Hidden], _board.Slots.All.Select(slot => slot.State));
        _board.Slots.IncrementSpawns(50);
        Assert.Equal(10, _board.Slots.Spawns);
        // The limit stops at 10, so taking 9 leaves 1, and one of the two sailing ships has to
        // come back at once.
        _board.Slots.IncrementSpawns(-9);
        Assert.Equal(1, _board.Slots.All.Count(slot => slot.State == UnitState.Busy));
    }

    [Fact]
    public void MergingAllLeavesNoTwoEqualShips()
    {
        _board.Start().Slots.IncrementSlots(3);
        _board.Place(2, 1, 1, 5, 5, 1, 3);
        _board.Slots.MergeAll();
        // The ones in the second and third slots make a 2, which joins the 2, then the 3, and ends
        // as a 4 in the second slot. The last 1 finds no partner. The two fives stay, because 5 is
        // the highest level.
        Assert.Equal([0, 4, 0, 5, 5, 1, 0], _board.Levels());
    }
}
