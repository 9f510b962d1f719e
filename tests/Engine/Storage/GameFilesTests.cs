using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Storage;

public sealed class GameFilesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("varnok-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void CommitBrokenOffAnywhereLeavesAllOldOrAllNew()
    {
        string[] names = ["gold.json", "ships/board.json", "quests.json"];
        var first = Open();
        first.Commit(names.ToDictionary(name => name, _ => "0"));
        first.Settle();

        var outcomes = new HashSet<string>();
        var broken = true;
        for (var stop = 0; broken; stop++)
        {
            var before = Open().Read(names[0])!;
            var next = $"{stop + 1}";
            var files = Open();
            var left = stop;
            files.BeforeCommitStep = () =>
            {
                if (left-- == 0) throw new PowerCut();
            };
            broken = false;
            try
            {
                files.Commit(names.ToDictionary(name => name, _ => next));
            }
            catch (PowerCut)
            {
                broken = true;
            }

            var after = Open();
            var texts = names.Select(name => after.Read(name)).Distinct().ToList();
            var text = Assert.Single(texts);
            Assert.Contains(text, new[] { before, next });
            Assert.Equal(["gold.json", "quests.json"], after.List());
            outcomes.Add(!broken ? "whole" : text == next ? "finished" : "discarded");
        }

        Assert.Equal(["discarded", "finished", "whole"], outcomes.Order());
    }

    [Fact]
    public void DamagedJournalIsSetAsideAndTheFilesStay()
    {
        var files = Open();
        files.Commit(new Dictionary<string, string> { ["gold.json"] = "5" });
        files.Settle();
        File.WriteAllText(Path.Combine(_folder, ".commit"), "of another program");
        Assert.Equal("5", Open().Read("gold.json"));
        Assert.True(File.Exists(Path.Combine(_folder, ".commit.damaged")));
    }

    [Fact]
    public void WhatIsWrittenAfterACommitIsNotUndoneByItsJournal()
    {
        var files = Open();
        for (var i = 0; i < 20; i++)
        {
            files.Commit(new Dictionary<string, string> { ["gold.json"] = "old" });
            files.Write("gold.json", "new");
            Assert.Equal("new", Open().Read("gold.json"));
        }
    }

    [Fact]
    public void WhatCouldNotBeWrittenIsToldAndComesWithTheNextCommit()
    {
        var files = Open();
        var blocked = Directory.CreateDirectory(Path.Combine(_folder, ".commit.new"));
        var told = 0;
        files.Failed += _ => told += 10;
        files.Commit(new Dictionary<string, string> { ["gold.json"] = "5", ["ships.json"] = "1" }, () => told++);
        files.Settle();
        Assert.Equal(11, told);
        Assert.Null(files.Read("gold.json"));

        // Bought with the gold that was never written: neither may be there without the other.
        blocked.Delete();
        files.Commit(new Dictionary<string, string> { ["ships.json"] = "2" }, () => told++);
        Assert.Equal("2", files.Read("ships.json"));
        Assert.Equal("5", files.Read("gold.json"));
        Assert.Equal(11, told);
    }

    [Theory]
    [InlineData("../other.json")]
    [InlineData("/etc/hostname")]
    [InlineData("a/../../b")]
    [InlineData(".commit/names")]
    [InlineData("")]
    public void NamesCannotLeaveTheFolder(string name)
    {
        var files = Open();
        Assert.Throws<ArgumentException>(() => files.Write(name, "x"));
        Assert.Throws<ArgumentException>(() => files.Read(name));
        Assert.Throws<ArgumentException>(() => files.Delete(name));
    }

    [Fact]
    public void SecondStartIsRefusedUntilTheFirstEnds()
    {
        using (var first = DataLock.TryTake(_folder))
        {
            Assert.NotNull(first);
            Assert.Null(DataLock.TryTake(_folder));
        }

        using var later = DataLock.TryTake(_folder);
        Assert.NotNull(later);
    }

    private GameFiles Open() => new(_folder, "");

    private sealed class PowerCut : Exception;
}
