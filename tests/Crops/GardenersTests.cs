using Varnok.Gardeners;
using Xunit;

namespace Varnok.Tests;

/// <summary>Made-up players on the real tables. The bounds are wide: they catch a table that spoils the game, not its fine tuning.</summary>
public sealed class GardenersTests
{
    public static TheoryData<string> Players => [.. Habits.All.Select(static habits => habits.Name)];

    [Theory]
    [MemberData(nameof(Players))]
    public void FirstMinutesBringOnePlotAfterTheOther(string name)
    {
        using var life = Live(name, 0);
        Assert.InRange(life.When("plot 2"), 20, 90);
        Assert.InRange(life.When("pBonus.automation.0"), 45, 180);
        Assert.InRange(life.When("plot 3"), 60, 240);
        Assert.InRange(life.When("plot 4"), 180, 600);
        Assert.Empty(life.Garden.Errors);
    }

    [Fact]
    public void FirstSeasonEndsOnTheFirstDayAndTheGardenIsFullWithinAWeek()
    {
        using var life = Live("quick", 7);
        Assert.InRange(life.Diary.Find(static entry => entry.What == "harvest 1").Days, 0.2, 1);
        Assert.InRange(life.Diary.Find(static entry => entry.What == "plot 9").Days, 2, 7);
        Assert.InRange(DataCrops(), 11, 18);
        Assert.Empty(life.Garden.Errors);

        static long DataCrops() => Garden.Season.OpenedPlants;
    }

    private static Gardener Live(string name, double days) => Gardener.Live(Array.Find(Habits.All, habits => habits.Name == name)!, days, TextWriter.Null);
}
