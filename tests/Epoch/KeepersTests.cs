/*
 * Lets the made-up players of Habits.All live through Keeper.Live and checks the pace that comes
 * out: when epochs open, how long the waits are and how often something new comes. Live picks the
 * player by name, drops the written output, and hands back a Keeper that the test must dispose.
 */
using Varnok.Keepers;
using Xunit;

namespace Varnok.Tests;

/// <summary>Made-up players on the real tables. The bounds are wide: they catch a table that spoils the game, not its fine tuning.</summary>
public sealed class KeepersTests
{
    public static TheoryData<string> Players => [.. Habits.All.Select(static habits => habits.Name)];

    [Theory]
    [MemberData(nameof(Players))]
    public void TheFirstVisitReachesTheSecondEpochWithHandsFullAndPricesInOrder(string name)
    {
        using var life = Live(name, 0);
        Assert.InRange(life.When("epoch 1"), 180, 600);
        Assert.InRange(life.LongestWait, 0, 20);
        if (name != "hasty") Assert.InRange(life.IdleShare, 0, 0.35);
        // The sort is stable, so equal prices pass and a unit listed before a cheaper one fails.
        Assert.Equal(Keeper.Prices.OrderBy(static unit => unit.Price), Keeper.Prices);
        Assert.Empty(life.Waters.Errors);
    }

    [Fact]
    public void EachDayBringsANewCreatureUntilTheLastEpochOpens()
    {
        using var life = Live("quick", 7);
        var last = life.Diary.Find(static entry => entry.What == "epoch 5").Days;
        Assert.InRange(last, 1.9, 6);
        // The cast cuts off the fraction: an entry at 2.7 counts for day 2. With last at 3.5, days
        // 0, 1 and 2 are checked.
        for (var day = 0; day < last - 1; day++) Assert.Contains(life.Diary, entry => (int)entry.Days == day);
        Assert.Empty(life.Waters.Errors);
    }

    private static Keeper Live(string name, double days) => Keeper.Live(Array.Find(Habits.All, habits => habits.Name == name)!, days, TextWriter.Null);
}
