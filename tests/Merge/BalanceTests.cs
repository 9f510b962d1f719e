using Varnok.Balance;
using Xunit;

namespace Varnok.Tests;

/// <summary>Made-up players on the real tables. The bounds are wide: they catch a table that spoils the game, not its fine tuning.</summary>
public sealed class BalanceTests
{
    public static TheoryData<string> Players => [.. Habits.All.Select(static habits => habits.Name)];

    [Theory]
    [MemberData(nameof(Players))]
    public void FirstTenMinutesBringSomethingNewAllTheTime(string name)
    {
        using var life = Live(name, 0);
        var (diary, session) = (life.Diary, life.Diary.Sessions[0]);
        Assert.InRange(diary.Level, 7, 13);
        Assert.InRange(diary.Rank, 5, 11);
        Assert.InRange(diary.Cells, 8, 12);
        Assert.InRange(session.Quiet, 0, 180);
        Assert.InRange(session.Idle + session.Stuck, 0, session.Length / 3);
        Assert.Empty(life.Errors);
    }

    [Theory]
    [MemberData(nameof(Players))]
    public void EveryVisitOfTheFirstDaysIsWorthIt(string name)
    {
        using var life = Live(name, 2);
        Assert.InRange(life.Diary.Level, 18, 36);
        foreach (var (before, session) in life.Diary.Sessions.Zip(life.Diary.Sessions.Skip(1)))
        {
            Assert.True(session.News.Count >= 2, $"{session.Begin}: only {string.Join(", ", session.News)}");
            Assert.InRange(session.Idle + session.Stuck, 0, session.Length / 3);
            // Being away pays, and playing pays better.
            Assert.InRange(session.Away, 60, (session.Begin - before.Begin).TotalSeconds / 3);
        }

        Assert.InRange(life.Diary.Gems, 0, 600);
        var prices = ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units)!.All.OrderBy(static ship => ship.Level).Select(static ship => ship.Reference!.price.GetAmount(FastGame.Payer)).ToArray();
        // Who buys all the small ones for a trifle brings them to nearly the same price.
        Assert.All(prices.Zip(prices.Skip(1)), static pair => Assert.InRange(pair.Second, pair.First * 0.9, double.MaxValue));
        Assert.Empty(life.Errors);
    }

    private static Life Live(string name, double days) =>
        Life.Live(Array.Find(Habits.All, habits => habits.Name == name)! with { FirstMinutes = 10 }, days, TextWriter.Null);
}
