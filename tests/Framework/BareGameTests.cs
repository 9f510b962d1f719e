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
        Assert.DoesNotContain(host.Lines, static line => line.Level != LogLevel.Info);
    }

    [Fact]
    public void ItsContentIsSound()
    {
        using var host = new HeadlessHost();
        host.World.Open(GameInfo.Find(Folder));
        Assert.Empty(ContentCheck.Run(host.World));
    }
}
