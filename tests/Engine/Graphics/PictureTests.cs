/*
 * Draws small SVG files through a headless host and checks either the alpha at four points or the
 * error that a faulty file leaves behind. HostWith writes the file as probe.svg into a temporary
 * content folder and only then opens a host on it, so the tests can ask for the sprite "probe".
 * Each test disposes its host before Dispose deletes the folder.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class PictureTests : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("varnok-").FullName;

    public void Dispose() => Directory.Delete(_content, recursive: true);

    /// <summary>Each case covers the lower left quarter of the picture and nothing else.</summary>
    [Theory]
    [InlineData("""<rect y="50" width="50" height="50"/>""")]
    [InlineData("""<path d="M0 50h50v50H0z"/>""")]
    [InlineData("""<g transform="translate(0 50) scale(5)"><rect width="10" height="10"/></g>""")]
    [InlineData("""<rect width="50" height="50" transform="rotate(-90 50 50)"/>""")]
    [InlineData("""<clipPath id="c"><rect width="50" height="100"/></clipPath><rect y="50" width="100" height="50" clip-path="url(#c)"/>""")]
    [InlineData("""<path fill-rule="evenodd" d="M0 0h100v100H0zM0 0h100v50H0zM50 50h50v50H50z"/>""")]
    [InlineData("""<path d="M0 75h50" fill="none" stroke="#000" stroke-width="50"/>""")]
    [InlineData("""<linearGradient id="g"><stop offset=".5" stop-color="#F00"/><stop offset=".5" stop-color="#F00" stop-opacity="0"/></linearGradient><rect y="50" width="100" height="50" fill="url(#g)"/>""")]
    [InlineData("""<linearGradient id="s"><stop offset=".5" stop-color="#F00"/><stop offset=".5" stop-color="#F00" stop-opacity="0"/></linearGradient><linearGradient id="g" href="#s"/><rect y="50" width="100" height="50" fill="url(#g)"/>""")]
    public void DrawsWhatTheFileSays(string shapes)
    {
        using var host = HostWith($"""<svg viewBox="0 0 100 100">{shapes}</svg>""");
        var picture = host.World.Sprites.Get("probe")!;

        // AlphaAt counts y upwards, while SVG counts it downwards, so y from 50 to 100 in the file
        // is 0 to 0.5 here. The rotated case fits too: turning by -90 about (50, 50) takes the
        // corner (0, 0) to (0, 100).
        Assert.True(picture.AlphaAt(new Vector2(0.25f, 0.25f)) > 0.99f);
        Assert.Equal(0, picture.AlphaAt(new Vector2(0.75f, 0.25f)));
        Assert.Equal(0, picture.AlphaAt(new Vector2(0.25f, 0.75f)));
        Assert.Equal(0, picture.AlphaAt(new Vector2(0.75f, 0.75f)));
        Assert.Empty(host.Errors);
    }

    [Theory]
    [InlineData("""<svg viewBox="0 0 100 100"><text>no</text></svg>""", "text")]
    [InlineData("""<svg viewBox="0 0 100 100"><rect fill="url(#gone)" width="9" height="9"/></svg>""", "gone")]
    [InlineData("""<svg viewBox="0 0 100"/>""", "view box")]
    [InlineData("""<svg viewBox="0 0 100 100"><rect style="fill:red" width="9" height="9"/></svg>""", "style")]
    [InlineData("""<svg viewBox="0 0 100 100"><linearGradient id="g" href="#g"/><rect fill="url(#g)" width="9" height="9"/></svg>""", "#g")]
    [InlineData("""<svg viewBox="0 0 100 100"><rect>""", "probe")]
    public void AFaultyFileIsNamedAndTheGameGoesOn(string file, string named)
    {
        using var host = HostWith(file);
        // A file that can't be read may give no sprite at all, hence the null check. Where there
        // is one, it is sampled as well, so that a fault met only then is also caught.
        host.World.Sprites.Get("probe")?.AlphaAt(new Vector2(0.5f));

        // Single demands exactly one error, so a fault reported twice fails the test as surely as
        // one passed over.
        Assert.Contains(named, Assert.Single(host.Errors));
    }

    private HeadlessHost HostWith(string file)
    {
        var folder = Directory.CreateDirectory(Path.Combine(_content, "common", "pictures")).FullName;
        File.WriteAllText(Path.Combine(folder, "probe.svg"), file);
        return new HeadlessHost(content: _content);
    }
}
