/*
 * Plays the merge game by pointer, key and simulated time and checks what ships bring in at sea,
 * at rest and while the player is away. xUnit builds a new instance for each case, so the field
 * gives each one a freshly entered game, and Dispose fails the case if the host has collected
 * errors. The tests that collect earnings of the time away begin with ComeBack, which restarts the
 * game after an hour and returns the gold and the unpaid earnings to compare with.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>Ships at sea, and what they earn with and without the player.</summary>
public sealed class SeaTests : IDisposable
{
    private readonly Game _game = new Game().Enter();

    public void Dispose()
    {
        Assert.Empty(_game.Host.Errors);
        _game.Dispose();
    }

    /// <summary>Lanes are open water: a ship is let go anywhere on them.</summary>
    [Fact]
    public void ShipsPutToSeaUntilAllLanesAreTakenAndComeBack()
    {
        _game.Slots.IncrementSpawns(1);
        _game.Place(1, 2, 3, 4);
        var lanes = _game.World.FindAll<ItemWaySarvanes>();
        // With three lanes the fourth ship, i = 3, is dragged to lanes[0], which the first has
        // taken, so its slot stays Normal.
        for (var i = 0; i < 4; i++) _game.Drag(_game.Cell(i), lanes[i % 3].Object);
        Assert.Equal([UnitState.Busy, UnitState.Busy, UnitState.Busy, UnitState.Normal], _game.Slots.All.Select(slot => slot.State));
        Assert.Equal("3/3", _game.World.Find<PanelSpawns>()!.info!.Value);
        Assert.All(lanes, lane => Assert.NotNull(lane.Unit));

        // Ships at sea are neither dragged nor merged: a tap calls them back.
        _game.Place(1, 1, 3, 1);
        // Slots 0 to 2 go to sea and slot 3 stays at rest. Slots 1 and 3 both hold level 1, so a
        // difference in level can't be what stops the merge in either direction.
        for (var i = 0; i < 3; i++) _game.Slot(i).SetState(UnitState.Busy);
        _game.Host.Step(2);
        _game.Drag(_game.Cell(1), _game.Cell(3));
        _game.Drag(_game.Cell(3), _game.Cell(1));
        Assert.Equal([1, 1, 3, 1], _game.Levels);
        _game.Host.Hand.Tap(_game.Cell(1));
        Assert.Equal(UnitState.Normal, _game.Slot(1).State);
        _game.Host.Step(2);
        Assert.Equal(2, _game.World.FindAll<ItemUnitSpawnSarvanes>().Count);
    }

    [Fact]
    public void ATapMakesAShipFasterForSomeSecondsAndASecondOneSoonAfterChangesNothing()
    {
        _game.Place(1, 0, 0, 0);
        _game.Drag(_game.Cell(0), _game.World.Find<PanelTrack>()!.Object);
        _game.Host.Run(0.5);
        var ship = _game.World.Find<ItemUnitSpawnSarvanes>()!;
        Assert.Equal(100, Speed(), 0);
        _game.Host.Hand.Tap(ship.Object);
        _game.Host.Run(0.5);
        // This tap falls within the boost of the first. Five seconds later the speed must be back
        // at 100, so it may not prolong the boost beyond that.
        _game.Host.Hand.Tap(ship.Object);
        Assert.True(Speed() > 300);
        _game.Host.Run(5);
        Assert.Equal(100, Speed(), 0);

        float Speed()
        {
            var from = ship.Transform.LocalPosition.X;
            _game.Host.Step(6);
            // The way of six steps times ten is the way of sixty: 10 units in six steps give 100.
            // Direction doesn't matter.
            return MathF.Abs(ship.Transform.LocalPosition.X - from) * 10;
        }
    }

    /// <summary>The income beside the gold is what comes in: not that of ships at rest, nor more for faster ones.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("timeBonuses.speedboost")]
    [InlineData("timeBonuses.earningboost")]
    public void TheIncomeShownIsTheIncomePaid(string boost)
    {
        // Slot 2 stays at rest with a ship of level 20, whose income would stand out if it were
        // counted.
        _game.Place(20, 18, 20, 0);
        _game.Slot(0).SetState(UnitState.Busy);
        _game.Slot(1).SetState(UnitState.Busy);
        _game.Host.Run(1);
        var plain = Shown();
        if (boost.Length > 0) ExtensionsBase.GetData<DataTimeBonus>(ReferenceType.TimeBonuses, boost)!.Activate();
        _game.Host.Run(30);
        var income = Shown();
        if (boost.Length > 0) Assert.NotEqual(plain, income);
        var before = _game.Gold;
        _game.Host.Run(240);
        // Gold per second over four minutes, divided by the slots' income: at an income of 50, a
        // gain of 10800 to 13200 passes.
        Assert.InRange((_game.Gold - before) / 240 / _game.Slots.Income, 0.9, 1.1);
        Assert.Equal(income, Shown());

        // A boost that has ended is no longer shown either.
        _game.Host.Run(60);
        // The boost was 270 seconds old at the last reading and still counted; now it is 330
        // seconds old and over.
        Assert.Equal(plain, Shown());

        string Shown()
        {
            var text = _game.World.Find<PanelGold>()!.delta!.Value;
            Assert.StartsWith(_game.Slots.Income.ToFormatNumber(6, 0, false), text);
            return text;
        }
    }

    /// <summary>A laptop that is closed again before the player has collected.</summary>
    [Fact]
    public void EarningsOfTwoNightsAreToldTogetherOnce()
    {
        var (gold, _) = ComeBack();
        var told = Told();
        _game.Host.Sleep(TimeSpan.FromHours(5));
        _game.Host.Run(1);
        Assert.NotEqual(told, Told());
        var earned = _game.Slots.OfflineEarned;
        // Gold is read again after the second night, so the payment below must match the sum of
        // both nights alone.
        gold = _game.Gold;
        _game.Tap("take");
        Assert.Equal(gold + earned, _game.Gold, 0);
        _game.Host.Run(2);
        Assert.False(_game.Window<WindowOfflineEarningSarvane>().OnScreen);

        string Told() => _game.Window<WindowOfflineEarningSarvane>().txtMoneyAmount!.Value;
    }

    [Theory]
    [InlineData("take", 1)]
    [InlineData("triple", 3)]
    [InlineData("Escape", 1)]
    public void EarningsOfTheTimeAwayArePaidOnce(string way, int factor)
    {
        var (gold, earned) = ComeBack();
        if (way == "Escape") _game.Host.Hand.Press(Key.Escape);
        else _game.Tap(way);
        _game.Host.Run(0.5);
        Assert.Equal(gold + (factor * earned), _game.Gold, 0);
        // Nothing may be left over, or it could be paid a second time.
        Assert.Equal(0, _game.Slots.OfflineEarned);
    }

    /// <summary>A video that was closed early leaves all ways open.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AVideoDoublesTheEarningsIfItWasWatched(bool watched)
    {
        var (gold, earned) = ComeBack();
        _game.Host.Run(5);
        _game.Tap("double");
        _game.Host.Run(0.5);
        var film = _game.World.Find<AdsCard>()!;
        if (!watched) film.Close();
        _game.Host.Run(40);
        // With 1000 gold and 50 earned, a watched video gives 1100. A closed one leaves 1000, and
        // the plain way out then still pays 50.
        Assert.Equal(watched ? gold + (2 * earned) : gold, _game.Gold, 0);
        if (watched) return;
        _game.Tap("take");
        Assert.Equal(gold + earned, _game.Gold, 0);
    }

    /// <summary>Time of play is not paid as time away.</summary>
    [Fact]
    public void AShortBreakAfterALongGamePaysOnlyTheBreak()
    {
        _game.Place(5, 0, 0, 0);
        _game.Host.Run(120);
        var income = _game.Slots.EarningInSecond;
        _game.Restart(TimeSpan.FromSeconds(100));
        _game.Arrive();
        // Two minutes of play come before the break of 100 seconds. If they were paid too, the sum
        // would be near 220 times the income, far above the limit.
        Assert.InRange(_game.Slots.OfflineEarned, 1, income * 102);
    }

    private (double Gold, double Earned) ComeBack()
    {
        Game.Resource("resources.gems").Set(100);
        _game.Place(5, 6, 0, 0);
        _game.Restart(TimeSpan.FromHours(1));
        _game.Arrive();
        _game.Host.Run(0.5);
        Assert.Equal(Page.OfflineEarning, VelmoreBase.UI!.CurrentPage);
        // With nothing earned, the callers' sums would come out right even if no payment was made.
        Assert.True(_game.Slots.OfflineEarned > 0);
        return (_game.Gold, _game.Slots.OfflineEarned);
    }
}
