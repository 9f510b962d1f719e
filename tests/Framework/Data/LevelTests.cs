/*
 * Plays through tables of numbered levels and checks their order, their end and the values derived
 * from a level's place. Levels reads the collection from the current profile on each use, so it
 * stays right after a restart or when a test puts in another career.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class LevelTests : IDisposable
{
    private Career _career = new Career(() => [Table(25)]).Start();

    private DataLevels Levels => _career.Payer.GetDatas<DataLevels>(ReferenceType.Scenes)!;

    public void Dispose() => _career.Dispose();

    [Fact]
    public void TheLaterLevelsComeRoundAgain()
    {
        var played = new List<int>();
        for (var i = 0; i < 31; i++)
        {
            var level = Levels.CurrentLevel!;
            Levels.StartLevel();
            Levels.EndLevel(skip: false, moves: i);
            Assert.Same(level, Levels.PreviousLevel);
            played.Add(Levels.Items.IndexOf(level));
        }

        // After the 25 levels, play goes round 20 to 23. The numbers fit 20 + i % 4, so play 25
        // joins at 21, and level 24 does not return.
        Assert.Equal([.. Enumerable.Range(0, 25), 21, 22, 23, 20, 21, 22], played);
        _career.Restart();
        Assert.Equal(("32", true), (Levels.CurrentLevelName, ((DataLevel)Levels.Items[24]).Completed));
    }

    [Fact]
    public void ATableWithoutARoundEnds()
    {
        _career.Dispose();
        _career = new Career(() => [Table(2)]).Start();
        Assert.Null(Levels.PreviousLevel);
        for (var i = 0; i < 3; i++) Levels.EndLevel(skip: true, moves: 0);
        // Three ends on two levels leave the name at 3, not 4, and log one error.
        Assert.Equal("3", Levels.CurrentLevelName);
        Assert.Equal(["All levels complete!"], _career.Player.Host.Errors);
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(5, 105)]
    [InlineData(100, 270)]
    public void ALevelFromAMapIsRewardedByItsPlace(long order, double reward)
    {
        var level = new ReferenceLevel { id = "level", order = order, reward = new() }.Clone();
        Assert.Equal((reward, "resources.money", "level.reward", $"Prefabs/Stages/stages.{order}"),
            (level.Reward!.amount, level.Reward.resourceId, level.Reward.Id, level.prefab));
        // A level added to a table takes the next free place: after 0 and 1 it becomes 2, whatever
        // order it was saved with.
        Assert.Equal((2, "levels.2"), (Table(2).CreateItem(level.Serialize())!.Order, Table(2).CreateItem(level.Serialize())!.Id));
    }

    private static ReferenceLevels Table(int count) => new()
    {
        items = [.. Enumerable.Range(0, count).Select(i => new ReferenceLevel { id = $"levels.{i}", order = i })],
    };
}
