/*
 * Checks how text is broken into lines, styled by tags, aligned, fitted into a box and mapped to
 * carets. Each test builds a layout straight from a string, without a world or a screen, and reads
 * its Lines and Glyphs. Widths such as 210 are chosen for the letters of the default font at size
 * 40, so another font or size can move the breaks.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class TextLayoutTests
{
    private static readonly TextStyle Style = new(40);

    /// <summary>
    /// Cuts the source text by the range of each line, so joined together the pieces show whether a
    /// character was lost.
    /// </summary>
    private static string[] LinesOf(string text, TextLayout layout) => [.. layout.Lines.ToArray().Select(line => text[line.Start..line.End])];

    /// <summary>
    /// A width of 0 sets no limit. A line break at the end opens one more, empty line, and an empty
    /// text still has one. In the last row the no-break space ties the mark to its word, so "beta"
    /// moves down although "alpha beta" alone would fit.
    /// </summary>
    [Theory]
    [InlineData("one two", 0, "one two")]
    [InlineData("one\ntwo\n", 0, "one|two|")]
    [InlineData("\n\na", 0, "||a")]
    [InlineData("", 0, "")]
    [InlineData("alpha beta gamma", 210, "alpha beta|gamma")]
    [InlineData("alpha   beta", 130, "alpha|beta")]
    [InlineData("alpha beta\u00A0!", 210, "alpha|beta\u00A0!")]
    public void BreaksWhereAReaderWould(string text, float width, string lines)
    {
        var layout = TextLayout.Build(text, Style, width);

        // Spaces at a break still belong to the line before it, hence the trimming.
        Assert.Equal(lines.Split('|'), LinesOf(text, layout).Select(line => line.TrimEnd()));
        if (width > 0) Assert.All(layout.Lines.ToArray(), line => Assert.True(line.Box.Width <= width));
    }

    [Fact]
    public void ScriptsWithoutSpacesFillTheLine()
    {
        const string text = "ab 日本語日本語日本語";
        var layout = TextLayout.Build(text, Style, 180);

        // The space isn't the only place to break: the first line takes characters of the long run
        // after it instead of ending at "ab".
        Assert.StartsWith("ab 日", LinesOf(text, layout)[0]);
        Assert.Equal(text, string.Concat(LinesOf(text, layout)));
    }

    [Fact]
    public void AWordThatIsTooWideIsCutIntoLinesThatFit()
    {
        var layout = TextLayout.Build("Donaudampfschiff", Style, 100);

        Assert.True(layout.Lines.Length >= 3);
        // The lower bound rules out empty lines.
        Assert.All(layout.Lines.ToArray(), line => Assert.InRange(line.Box.Width, 1, 100));
        Assert.Equal("Donaudampfschiff", string.Concat(LinesOf("Donaudampfschiff", layout)));
    }

    [Fact]
    public void TagsNestAndLeaveNoTrace()
    {
        var layout = TextLayout.Build("a<color=red>b<size=80><b>c</b></size><i>d</i></color>e", Style);

        var red = new Color(1, 0, 0);
        // One glyph for each of the letters a to e; the tags give none. Closing a tag brings back
        // what held outside it, so d is 40 again and e is white.
        Assert.Equal([Color.White, red, red, red, Color.White], layout.Glyphs.ToArray().Select(glyph => glyph.Color));
        Assert.Equal([40, 40, 80, 40, 40], layout.Glyphs.ToArray().Select(glyph => glyph.Size));
        Assert.Equal([false, false, false, true, false], layout.Glyphs.ToArray().Select(glyph => glyph.Slanted));
        // Bold comes from another face, while italics are the same glyphs slanted.
        Assert.NotEqual(layout.Glyphs[1].Face, layout.Glyphs[2].Face);
        // Letters of different size stand on one line.
        Assert.Single(layout.Glyphs.ToArray().Select(glyph => glyph.At.Y).Distinct());
    }

    /// <summary>
    /// What can't be read as a tag stays, with its brackets. In the last row the pair of b vanishes
    /// and the stray &lt;/i&gt; leaves its four characters.
    /// </summary>
    [Theory]
    [InlineData("a<b", 3)]
    [InlineData("1<2>1", 5)]
    [InlineData("</b>", 4)]
    [InlineData("<color=nocolour>", 16)]
    [InlineData("<b></i></b>", 4)]
    public void WhatIsNoTagIsText(string text, int letters) => Assert.Equal(letters, TextLayout.Build(text, Style).Glyphs.Length);

    [Fact]
    public void AlignmentMovesEachLineByItself()
    {
        var left = TextLayout.Build("wide line\nx", Style, 400);
        var right = TextLayout.Build("wide line\nx", Style with { Align = TextAlign.Right }, 400);
        var center = TextLayout.Build("wide line\nx", Style with { Align = TextAlign.Center }, 400);

        for (var i = 0; i < 2; i++)
        {
            var free = 400 - left.Lines[i].Box.Width;
            Assert.Equal(free, right.Lines[i].Box.Min.X, 2);
            Assert.Equal(free / 2, center.Lines[i].Box.Min.X, 2);
        }

        // The second line is a single letter, so its glyph must have moved along with the box of
        // the line.
        Assert.Equal(right.Lines[1].Box.Min.X, right.Glyphs[^1].At.X, 2);
        Assert.Equal(left.Size, right.Size);
    }

    [Fact]
    public void ThePointUnderACaretLeadsBackToIt()
    {
        const string text = "first <b>line</b> is long\nsecond Ünal 日本";
        // With tags off, <b> is plain text and every index has a caret of its own. The loop
        // includes the place after the last character, and line starts, where two places could be
        // mistaken for each other.
        var layout = TextLayout.Build(text, Style with { Tags = false, Align = TextAlign.Center }, 250);

        for (var i = 0; i <= text.Length; i++)
        {
            var caret = layout.Caret(i);
            Assert.Equal(i, layout.IndexAt(caret.Center));
        }
    }

    [Fact]
    public void FittingTakesTheLargestSizeThatStaysInTheBox()
    {
        var box = new Vector2(300, 60);
        var layout = TextLayout.Fit("a text that is far too long for this small box", Style, box);

        Assert.True(layout.Size.X <= box.X && layout.Size.Y <= box.Y);
        // Below 40 shows that it shrank; the short text after it keeps the 40 of its style and
        // isn't enlarged to fill the box.
        Assert.InRange(layout.Style.Size, 12, 39);
        Assert.Equal(40, TextLayout.Fit("ok", Style, box).Style.Size);
    }
}
