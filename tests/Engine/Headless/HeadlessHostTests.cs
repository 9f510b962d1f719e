/*
 * Checks how a headless world keeps its preferences over a restart, how it recovers when their
 * file is damaged, and how it treats a long sleep and steady frames. The host's Restart stands for
 * ending the game and starting it again on the same files, so what is read after it has come from
 * disk.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Headless;

public sealed class HeadlessHostTests
{
    /// <summary>A file that is there and can't be read, whoever asks.</summary>
    private const string Unreadable = "/proc/self/mem";

    [Fact]
    public void PreferencesOutliveTheRunWithTheirKinds()
    {
        using var host = new HeadlessHost();
        host.World.Preferences.Set("volume", 1f);
        host.World.Preferences.Set("level", 7);
        host.World.Preferences.Set("name", "Ada \"Sea\"");
        // A frame passes before the restart, so nothing is claimed here about values set at the
        // very last moment.
        host.Step();

        host.Restart();

        Assert.Equal(1f, host.World.Preferences.Get("volume", 0f));
        Assert.Equal(7, host.World.Preferences.Get("level", 0));
        Assert.Equal("Ada \"Sea\"", host.World.Preferences.Get("name", ""));
        Assert.Equal(3, host.World.Preferences.Get("missing", 3));
    }

    [Fact]
    public void DamagedPreferencesAreKeptBesideAndStartAfresh()
    {
        using var host = new HeadlessHost();
        // No preference has been asked for yet, so the first Get below is what meets this broken
        // text. It answers with the fallback and leaves the text under the other name.
        host.World.Files.Write("preferences.json", "{\"volume\": ");

        Assert.Equal(0.5f, host.World.Preferences.Get("volume", 0.5f));
        Assert.Equal("{\"volume\": ", host.World.Files.Read("preferences.json.damaged"));
        Assert.Empty(host.Errors);
    }

    [Theory]
    [InlineData("{\"level\": ")]
    [InlineData("{}")]
    [InlineData(Unreadable)]
    [InlineData(null)]
    public void PreferencesThatSomethingElseSpoiledComeFromTheirCopy(string? spoiled)
    {
        using var host = new HeadlessHost();
        host.World.Preferences.Set("level", 7);
        host.Step();
        // The second round shows that the recovery leaves a usable copy behind, and does not use
        // up the only one.
        for (var i = 0; i < 2; i++)
        {
            // Null means that the file is gone. For the unreadable case it has to go as well,
            // because a link can't be made where a file already is.
            if (spoiled is null or Unreadable) host.World.Files.Delete("preferences.json");
            if (spoiled == Unreadable) File.CreateSymbolicLink(host.World.Files.PathOf("preferences.json"), Unreadable);
            else if (spoiled != null) host.World.Files.Write("preferences.json", spoiled);
            host.Restart();
            Assert.Equal(7, host.World.Preferences.Get("level", 0));
            host.Step();
        }

        // Deleting on purpose is no damage: the copy must not bring the level back.
        host.World.Preferences.Delete(static _ => true);
        host.Restart();
        Assert.Equal(0, host.World.Preferences.Get("level", 0));
    }

    [Fact]
    public void SleepIsToldAndCountsAsOneShortFrame()
    {
        using var host = new HeadlessHost();
        double slept = 0;
        host.World.Woke += seconds => slept = seconds;

        host.Sleep(TimeSpan.FromHours(2));

        Assert.Equal(7200, slept);
        Assert.Equal(GameTime.LongestFrame, host.World.Time.Delta);
    }

    [Fact]
    public void SteadyFramesAllocateNothing()
    {
        using var host = new HeadlessHost();
        var root = new SceneObject("Screen", rect: true);
        root.AddComponent<Canvas>();
        new SceneObject("Picture", root, rect: true).AddComponent<Image>(image => image.Sprite = host.World.Sprites.Get("ui/panel_window"));
        var text = new SceneObject("Text", root, rect: true).AddComponent<Text>();
        string[] words = ["Ahoy", "Land in sight, a wide one", "7"];
        // The first hundred frames warm everything up, and each of the three words is shown in
        // them. Only the second hundred are measured, and only what this thread allocates.
        Count();

        var before = GC.GetAllocatedBytesForCurrentThread();
        Count();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Count()
        {
            for (var i = 0; i < 100; i++)
            {
                text.Value = words[i % words.Length];
                host.Step();
            }
        }
    }
}
