/*
 * Runs the common parts of the engine on a game that has almost nothing of its own. The tests
 * cover the start and the settings window, the warning when saving fails, and the content check.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>The game in tests/Bare has a camera, a box and nothing else: all that is common must stand with it.</summary>
public sealed class BareGameTests
{
    private static readonly string Folder = Path.Combine(ContentFolders.FindRoot(), "..", "tests", "Bare");

    [Fact]
    public void AGameNeedsNothingButItsScene()
    {
        using var host = new HeadlessHost(Folder);
        host.Run(seconds: 1);

        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
        Pages.Open(Page.Settings);
        host.Step(5);
        Assert.True(host.World.Find<Varnok.UI.WindowSettings>()!.Object.ActiveInHierarchy);
        // A warning fails this as much as an error does; plain information may be logged.
        Assert.DoesNotContain(host.Lines, static line => line.Level != LogLevel.Info);
    }

    /// <summary>While the disk is full, each five minutes; and anew when it is full again.</summary>
    [Fact]
    public void APlayerHearsThatNothingIsSaved()
    {
        using var host = new HeadlessHost(Folder);
        host.Run(3);
        host.World.Files.Settle();
        var strip = host.World.Find<PanelWarning>()!;
        // A directory of this name stands where a file is to be written, so the commit fails as on
        // a full disk.
        var blocked = Path.Combine(host.Device.DataFolder, ".commit.new");
        // Told at the start and after about 5 and 10 minutes, which makes three within 11.
        Assert.Equal(3, TimesTold(minutes: 11));
        Directory.Delete(blocked);
        // With the obstacle gone the writing can succeed. The next failure is then a new one, told
        // at once and not after the pause.
        host.World.Files.Settle();
        Assert.Equal(1, TimesTold(minutes: 1));

        int TimesTold(int minutes)
        {
            Directory.CreateDirectory(blocked);
            host.World.Files.Commit(new Dictionary<string, string> { ["a.json"] = "1" });
            var told = 0;
            for (var second = 0; second < 60 * minutes; second++)
            {
                var before = strip.IsShown;
                host.Run(1);
                host.World.Files.Settle();
                // Counts the moments when the strip appears, not the seconds for which it stays.
                if (strip.IsShown && !before) told++;
            }

            return told;
        }
    }

    [Fact]
    public void ItsContentIsSound()
    {
        using var host = new HeadlessHost();
        host.World.Open(GameInfo.Find(Folder));
        Assert.Empty(ContentCheck.Run(host.World));
    }
}
