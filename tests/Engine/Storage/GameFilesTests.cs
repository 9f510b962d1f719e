/*
 * Checks that saved files survive breaks, blocked places and slow disks, on a real temporary
 * folder for each test. A commit first goes into the journal .commit and then file by file into
 * place through a neighbour ending in .new; opening the folder again takes up a journal left
 * there. Tests block a step by putting a directory or a pipe where such a .new file belongs, call
 * Settle to wait for the writing, and use Open as a restart of the game. The shell helper needs sh
 * and mkfifo.
 */
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Storage;

public sealed class GameFilesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("varnok-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>Also while one of the files can't be replaced, so that each commit finds the journal of the last one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void CommitBrokenOffAnywhereLeavesAllOldOrAllNew(bool isHeld)
    {
        string[] names = ["gold.json", "ships/board.json", "quests.json"];
        var first = Open();
        first.Commit(names.ToDictionary(name => name, _ => "0"));
        first.Settle();
        // A directory of this name keeps the new text from being written there, so this one file
        // can't be replaced.
        if (isHeld) Directory.CreateDirectory(Path.Combine(_folder, "ships/board.json.new"));

        var outcomes = new HashSet<string>();
        var broken = true;
        // Each round breaks one step later than the last, until a commit gets through unbroken. So
        // no step has to be counted here, and new ones are covered by themselves.
        for (var stop = 0; broken; stop++)
        {
            // What the last round left may be old or new, so it is read and not worked out from
            // the number.
            var before = Open().Read(names[0])!;
            var next = $"{stop + 1}";
            var files = Open();
            var left = stop;
            files.BeforeCommitStep = () =>
            {
                // Reaches zero just once, at step number stop; after that it is negative and lets
                // the rest pass.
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
            // All three files must agree, whichever of the two texts it is.
            var text = Assert.Single(texts);
            Assert.Contains(text, new[] { before, next });
            // Neither the journal nor .new files are listed, nor what lies in the folder ships.
            Assert.Equal(["gold.json", "quests.json"], after.List());
            // Broken off before the journal counted, the commit is discarded; after that, the next
            // opening finishes it. All three outcomes must occur, or the loop has missed a
            // stretch.
            outcomes.Add(!broken ? "whole" : text == next ? "finished" : "discarded");
        }

        Assert.Equal(["discarded", "finished", "whole"], outcomes.Order());
    }

    /// <summary>It may also be one that nobody can read: a lock keeps even the administrator out.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DamagedJournalIsSetAsideAndTheFilesStay(bool isLocked)
    {
        var files = Open();
        files.Commit(new Dictionary<string, string> { ["gold.json"] = "5" });
        // Puts the text in its place first, so that it no longer depends on the journal that is
        // overwritten next.
        files.Settle();
        var journal = Path.Combine(_folder, ".commit");
        File.WriteAllText(journal, "of another program");
        using (isLocked ? new FileStream(journal, FileMode.Open, FileAccess.Read, FileShare.None) : null)
            Assert.Equal("5", Open().Read("gold.json"));
        Assert.True(File.Exists(journal + ".damaged"));
    }

    /// <summary>A player's folder may come from somebody else, with a journal that wants to write anywhere.</summary>
    [Fact]
    public void AJournalCannotLeaveTheFolder()
    {
        // Blocks the file's place, so that the journal still lies there after Settle and can be
        // altered.
        Directory.CreateDirectory(Path.Combine(_folder, "in/a.json.new"));
        var files = Open();
        files.Commit(new Dictionary<string, string> { ["in/a.json"] = "1" });
        files.Settle();
        // The journal is a SHA-256 hash followed by its content. Latin-1 maps each byte to one
        // character and back, so the bytes survive the trip through a string.
        var journal = Encoding.Latin1.GetString(File.ReadAllBytes(Path.Combine(_folder, ".commit")))[SHA256.HashSizeInBytes..];
        // Both names have four characters, so nothing after them shifts. The hash is made anew
        // below, which leaves the name as the only reason to refuse.
        var changed = Encoding.Latin1.GetBytes(journal.Replace("in/a", "../a"));
        File.WriteAllBytes(Path.Combine(_folder, "in/.commit"), [.. SHA256.HashData(changed), .. changed]);

        // Opening is enough to take up a journal; no read is needed.
        _ = new GameFiles(Path.Combine(_folder, "in"), "");
        Assert.False(File.Exists(Path.Combine(_folder, "a.json")));
        Assert.True(File.Exists(Path.Combine(_folder, "in/.commit.damaged")));
    }

    [Fact]
    public void WhatIsWrittenAfterACommitIsNotUndoneByItsJournal()
    {
        var files = Open();
        // No Settle in between: the write comes while the commit may still be on its way to the
        // disk. Repeating gives an unlucky order more chances.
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
        // Blocks the journal itself, so the commit can't even count as saved.
        var blocked = Directory.CreateDirectory(Path.Combine(_folder, ".commit.new"));
        var told = 0;
        files.Failed += _ => told++;
        files.Commit(new Dictionary<string, string> { ["gold.json"] = "5", ["ships.json"] = "1" });
        files.Settle();
        Assert.Equal((true, false), (told > 0, File.Exists(Path.Combine(_folder, "gold.json"))));

        // Bought with the gold that was never written: neither may be there without the other.
        blocked.Delete();
        files.Commit(new Dictionary<string, string> { ["ships.json"] = "2" });
        files.Settle();
        // The second commit names only ships.json. The gold comes from the failed one, and where
        // both have a file, the later text wins: 2, not 1.
        Assert.Equal(("2", "5"), (Open().Read("ships.json"), Open().Read("gold.json")));
    }

    /// <summary>
    /// A save counts, but one of its files can't be replaced: until it can, also after another start, the game reads what was
    /// saved and never old and new files mixed. What comes meanwhile is not left lying either.
    /// </summary>
    [Fact]
    public void WhatCannotReachItsPlaceIsReadAllTheSameAndTriedAgain()
    {
        var first = Open();
        first.Commit(new Dictionary<string, string> { ["gold.json"] = "old", ["ships.json"] = "old" });
        first.Settle();
        var blocked = Directory.CreateDirectory(Path.Combine(_folder, "ships.json.new"));
        first.Commit(new Dictionary<string, string> { ["gold.json"] = "new", ["ships.json"] = "new" });
        first.Settle();

        using var game = new HeadlessHost(data: _folder);
        var second = game.World.Files;
        // ships.json on the disk is still old; its new text can only come from the journal.
        Assert.Equal(("new", "new"), (second.Read("gold.json"), second.Read("ships.json")));
        second.Commit(new Dictionary<string, string> { ["gold.json"] = "newer" });
        Assert.Equal("newer", second.Read("gold.json"));
        second.Settle();
        Assert.Equal("newer", Open().Read("gold.json"));
        // Lets some tries fail while the place is still blocked; they mustn't end the trying.
        game.Run(15);
        blocked.Delete();
        // Game time brings the next try and the short sleep gives the writing real time. The limit
        // keeps a failure from hanging the test.
        for (var tries = 0; second.Written == 0 && tries < 1000; tries++)
        {
            game.Run(1);
            Thread.Sleep(1);
        }

        // Read from the disk directly, since Read would also answer from the journal.
        Assert.Equal(["newer", "new"], ((string[])["gold.json", "ships.json"]).Select(name => File.ReadAllText(Path.Combine(_folder, name))));
    }

    [Fact]
    public void TheEndOfTheGameWaitsForASlowDiskAndNotForOneThatHangs()
    {
        // A pipe in the place of a file hangs until somebody reads it.
        Shell("mkfifo a.json.new b.json.new c.json.new").WaitForExit();
        var files = Open();
        files.Commit(new Dictionary<string, string> { ["a.json"] = "1", ["b.json"] = "1", ["c.json"] = "1" });
        files.Settle(patience: 1);
        Assert.True(files.IsSaved, "the journal has it");
        files.Commit(new Dictionary<string, string> { ["last.json"] = "1" });
        // Writing still hangs at the first pipe, so the second commit hasn't reached a journal,
        // and Settle must return all the same.
        files.Settle(patience: 1);
        Assert.False(files.IsSaved);

        using var first = Shell("cat a.json.new >/dev/null");
        files.Settle(patience: 1);
        Assert.True(files.IsSaved, "the last save comes before what is left of the one before");

        // The two pauses take 1.2 seconds together, more than the patience of 1. Settle has to
        // wait on as long as something moves, and give up only when nothing does.
        using var others = Shell("for name in b c; do sleep 0.6; cat $name.json.new >/dev/null; done");
        files.Settle(patience: 1);
        Assert.Equal("1", File.ReadAllText(Path.Combine(_folder, "last.json")));
    }

    /// <summary>
    /// Names that climb out, directly or by way of a folder, absolute ones, and the journal's own
    /// name are all refused, for reading as well as for writing.
    /// </summary>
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

    private Process Shell(string command) => Process.Start(new ProcessStartInfo("sh", ["-c", command]) { WorkingDirectory = _folder })!;

    private GameFiles Open() => new(_folder, "");

    /// <summary>
    /// A type of its own, so that the catch above doesn't swallow a real error of the commit.
    /// </summary>
    private sealed class PowerCut : Exception;
}
