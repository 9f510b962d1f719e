/*
 * Checks two refusals. A mistaken command line makes Program.Main return 2 and write a single line
 * to the standard error; a data folder that holds one game's files is denied to another game with
 * a Fault. The first test swaps Console.Error, which the whole process shares, for a writer it can
 * read, and puts the old one back even when an assertion fails.
 */
using Varnok.App;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class CommandLineTests
{
    [Theory]
    [InlineData("There is no command 'fly'", "fly")]
    [InlineData("There is no option --fast", "run", "--fast")]
    [InlineData("There is no option --fast", "--fast")]
    [InlineData("'merge' is unexpected", "shot", "merge")]
    [InlineData("--variant needs a value", "shot", "--variant")]
    [InlineData("There is no game 'chess'", "shot", "--variant", "chess")]
    [InlineData("There is no game '../merge/scenes'", "check", "--variant", "../merge/scenes")]
    [InlineData("There is no script nowhere.txt", "shot", "--script", "nowhere.txt")]
    [InlineData("--frames needs a whole number from 0 on, not '-3'", "shot", "--frames", "-3")]
    [InlineData("--size needs a width and a height", "shot", "--size", "20")]
    [InlineData("--language needs a language", "run", "--language", "klingon")]
    public void MistakeIsToldInOneSentence(string sentence, params string[] words)
    {
        var before = Console.Error;
        using var errors = new StringWriter();
        Console.SetError(errors);
        try
        {
            Assert.Equal(2, Program.Main(words));
        }
        finally
        {
            Console.SetError(before);
        }

        Assert.StartsWith(sentence, errors.ToString());
        // A line break at the end is trimmed first, so only one inside the message fails.
        Assert.DoesNotContain('\n', errors.ToString().TrimEnd());
    }

    [Fact]
    public void ForeignFilesAreLeftAlone()
    {
        var content = ContentFolders.FindRoot();
        var folder = Directory.CreateTempSubdirectory("varnok-").FullName;
        try
        {
            // Taken twice, since a game may come back to its own files. Each hold is disposed at
            // once, so the fault below is about whose files they are.
            for (var i = 0; i < 2; i++) Folders.Take(folder, GameInfo.Find("crops", content)).Dispose();
            var fault = Assert.Throws<Fault>(() => Folders.Take(folder, GameInfo.Find("merge", content)));
            Assert.Contains("belong to the game 'crops'", fault.Message);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
