using Xunit;

namespace Varnok.Tests;

/// <summary>The way between the ranks that bring gems, as the window of a new rank draws it.</summary>
public sealed class RankWayTests
{
    [Theory]
    [InlineData("5 10 15 20 25", 12, "1 5 10 15", 0.8)]
    [InlineData("5 10 15 20 25", 15, "1 5 10 15", 1)]
    [InlineData("5 10 15 20 25", 22, "15 20 25 0", 0.7)]
    [InlineData("5 10 15 20 25", 30, "15 20 25 0", 1)]
    [InlineData("", 7, "1 0 0 0", 1)]
    // Gems twice at one rank make a step without a length: done with the step before it.
    [InlineData("5 5 9", 3, "1 5 5 9", 0.1667)]
    [InlineData("5 5 9", 5, "1 5 5 9", 0.6667)]
    public void BarShowsHowFarTheRankIs(string gems, int level, string way, double filled)
    {
        var ranks = Enumerable.Range(1, 30).Select(static number => new ReferenceRank { level = number }).ToList();
        foreach (var number in gems.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            ranks[int.Parse(number) - 1].rewardResources.Add(new ReferenceRewardUniversal(ReferenceType.Resources, "resources.gems", 5));

        var shown = WindowLevelUpSarvane.GetCurrentInterval(WindowLevelUpSarvane.ExcludeRewardIntervals(ranks), ranks[level - 1])!;
        var levels = shown.GetLevels();
        Assert.Equal(way, $"{levels.X} {levels.Y} {levels.Z} {levels.W}");
        Assert.Equal(filled, WindowLevelUpSarvane.GetFillAmount(shown, ranks[level - 1]), 3);
    }
}
