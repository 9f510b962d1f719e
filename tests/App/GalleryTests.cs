using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>The gallery holds every widget, so it stands for any screen.</summary>
public sealed class GalleryTests
{
    [Fact]
    public void ASteadyFrameAllocatesNothing()
    {
        using var host = new HeadlessHost(Path.Combine(ContentFolders.FindRoot(), "..", "tests", "Gallery"));
        host.Step(120);

        // The compiler at run time allocates now and then, so the median counts.
        var bytes = new long[101];
        for (var i = 0; i < bytes.Length; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            host.World.Step(1 / 60.0);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Array.Sort(bytes);
        Assert.Equal(0, bytes[bytes.Length / 2]);
        Assert.Empty(host.Errors);
    }
}
