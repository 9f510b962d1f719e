using System.Diagnostics;
using Varnok.App;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class RunTests
{
    /// <summary>The game's files lie on a disk that hangs, so nobody looks whether the game is to end.</summary>
    [Fact]
    public void AStartThatWaitsForTheDiskCanBeEnded()
    {
        var folder = Directory.CreateTempSubdirectory("varnok-").FullName;
        try
        {
            var journal = Path.Combine(folder, ".commit");
            Process.Start("mkfifo", [journal]).WaitForExit();
            using var game = Process.Start(Path.Combine(AppContext.BaseDirectory, "varnok"), ["run", "--data", folder]);
            // Opens when the game begins to read, and gives it nothing.
            using var pipe = new FileStream(journal, FileMode.Open, FileAccess.Write, FileShare.ReadWrite);
            Process.Start("kill", [$"{game.Id}"]).WaitForExit();
            var hasEnded = game.WaitForExit(TimeSpan.FromSeconds(30));
            game.Kill();
            Assert.True(hasEnded);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>The full disk of which the game tells may be the one that keeps what it tells.</summary>
    [Fact]
    public void WhatCannotBeToldEndsNoGame()
    {
        var before = Console.Error;
        Console.SetError(new FullDisk());
        try
        {
            using var log = new LogPrinter();
            for (var i = 0; i < 2; i++) Log.Error("The game cannot be saved.");
            Assert.Equal(2, log.Errors);
        }
        finally
        {
            Console.SetError(before);
        }
    }

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
