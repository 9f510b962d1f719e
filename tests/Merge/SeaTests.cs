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
    public void Ships_put_to_sea_until_all_lanes_are_taken_and_come_back()
    {
        _game.Slots.IncrementSpawns(1);
        _game.Place(1, 2, 3, 4);
        var lanes = _game.World.FindAll<ItemWaySarvanes>();
        for (var i = 0; i < 4; i++) _game.Drag(_game.Cell(i), lanes[i % 3].Object);
        Assert.Equal([UnitState.Busy, UnitState.Busy, UnitState.Busy, UnitState.Normal], _game.Slots.All.Select(slot => slot.State));
        Assert.Equal("3/3", _game.World.Find<PanelSpawns>()!.info!.Value);
        Assert.All(lanes, lane => Assert.NotNull(lane.Unit));

        _game.Host.Hand.Tap(_game.Cell(1));
        Assert.Equal(UnitState.Normal, _game.Slot(1).State);
        _game.Host.Step(2);
        Assert.Equal(2, _game.World.FindAll<ItemUnitSpawnSarvanes>().Count);
    }

    [Fact]
    public void A_tap_makes_a_ship_faster_for_some_seconds_and_a_second_one_soon_after_changes_nothing()
    {
        _game.Place(1, 0, 0, 0);
        _game.Drag(_game.Cell(0), _game.World.Find<PanelTrack>()!.Object);
        _game.Host.Run(0.5);
        var ship = _game.World.Find<ItemUnitSpawnSarvanes>()!;
        Assert.Equal(100, Speed(), 0);
        _game.Host.Hand.Tap(ship.Object);
        _game.Host.Run(0.5);
        _game.Host.Hand.Tap(ship.Object);
        Assert.True(Speed() > 300);
        _game.Host.Run(5);
        Assert.Equal(100, Speed(), 0);

        float Speed()
        {
            var from = ship.Transform.LocalPosition.X;
            _game.Host.Step(6);
            return MathF.Abs(ship.Transform.LocalPosition.X - from) * 10;
        }
    }

    [Theory]
    [InlineData("take", 1)]
    [InlineData("triple", 3)]
    [InlineData("Escape", 1)]
    public void Earnings_of_the_time_away_are_paid_once(string way, int factor)
    {
        var (gold, earned) = ComeBack();
        if (way == "Escape") _game.Host.Hand.Press(Key.Escape);
        else _game.Tap(way);
        _game.Host.Run(0.5);
        Assert.Equal(gold + (factor * earned), _game.Gold, 0);
        Assert.Equal(0, _game.Slots.OfflineEarned);
    }

    /// <summary>A video that was closed early leaves all ways open.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_doubles_the_earnings_if_it_was_watched(bool watched)
    {
        var (gold, earned) = ComeBack();
        _game.Host.Run(5);
        _game.Tap("double");
        _game.Host.Run(0.5);
        var film = _game.World.Find<AdsCard>()!;
        if (!watched) film.Close();
        _game.Host.Run(40);
        Assert.Equal(watched ? gold + (2 * earned) : gold, _game.Gold, 0);
        if (watched) return;
        _game.Tap("take");
        Assert.Equal(gold + earned, _game.Gold, 0);
    }

    /// <summary>Time of play is not paid as time away.</summary>
    [Fact]
    public void A_short_break_after_a_long_game_pays_only_the_break()
    {
        _game.Place(5, 0, 0, 0);
        _game.Host.Run(120);
        var income = _game.Slots.EarningInSecond;
        _game.Restart(TimeSpan.FromSeconds(100));
        _game.Arrive();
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
        Assert.True(_game.Slots.OfflineEarned > 0);
        return (_game.Gold, _game.Slots.OfflineEarned);
    }
}
