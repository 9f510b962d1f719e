using Xunit;

namespace Varnok.Tests;

/// <summary>The player's files that ./play bench starts with: a table that changes must not quietly empty the board that is measured.</summary>
public sealed class MeasuredGameTests
{
    [Fact]
    public void The_board_is_full_and_ten_ships_are_at_sea()
    {
        using var game = new Game("bench");
        game.Arrive();
        Assert.False(game.World.IsLoading);
        var slots = game.Slots.Units.ToList();
        Assert.Equal(game.Slots.Items.Count, slots.Count);
        Assert.Equal((15, 10), (slots.Count, slots.Count(static slot => slot.State == UnitState.Busy)));
        Assert.Empty(game.Host.Errors);
    }
}
