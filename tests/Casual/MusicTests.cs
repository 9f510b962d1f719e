/*
 * Starts each of four games in a host of its own, expects a looping clip named music to play, and
 * expects silence from it after a tap on its switch in the settings.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class MusicTests
{
    [Theory]
    [InlineData("driving")]
    [InlineData("maze")]
    [InlineData("crossing")]
    [InlineData("blocks")]
    public void EachGameHasItsTuneAndASwitchForIt(string game)
    {
        using var host = new HeadlessHost(game);
        host.Run(5);
        Assert.Contains(host.World.FindAll<AudioSource>(), IsTune);
        Pages.Open(Page.Settings);
        host.Run(1);
        // The parent's name tells this switch from others.
        host.Hand.Tap(host.World.FindObject(static item => item.Name == "switch" && item.Parent?.Name == "music")!);
        host.Run(0.5);
        Assert.DoesNotContain(host.World.FindAll<AudioSource>(), IsTune);
        Assert.Empty(host.Errors);

        static bool IsTune(AudioSource source) => source is { IsPlaying: true, Loop: true, Clip.Name: "music" };
    }
}
