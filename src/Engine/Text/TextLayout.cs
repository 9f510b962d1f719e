using System.Numerics;

namespace Varnok.Engine;

/// <summary>A letter in its place: x from the left edge, the baseline from the top edge (downwards is below 0).</summary>
public readonly record struct TextGlyph(FontFace Face, ushort Id, Vector2 At, float Size, bool Slanted, Color Color);

/// <summary>A line: its part of the text without the spaces or the break at its end, and its rectangle seen from the upper left corner, y up.</summary>
public readonly record struct TextLine(int Start, int End, Rect Box, float Baseline);

/// <summary>
/// A text in lines and places. Measuring, drawing and the caret all use this one result, so they cannot differ. All
/// places are seen from the upper left corner, y up, in reference pixels.
/// </summary>
public sealed class TextLayout
{
    private readonly float[] _carets;

    internal TextLayout(in TextStyle style, TextGlyph[] glyphs, TextLine[] lines, float[] carets, Vector2 size)
    {
        Style = style;
        Glyphs = glyphs;
        Lines = lines;
        Size = size;
        _carets = carets;
    }

    public TextStyle Style { get; }

    /// <summary>The room that the text wants: its widest line and all lines' height.</summary>
    public Vector2 Size { get; }

    public TextLine[] Lines { get; }
    public TextGlyph[] Glyphs { get; }

    /// <summary>The glyphs' pixels as they were last drawn.</summary>
    internal TextPixels Pixels { get; } = new();

    /// <summary>Lays out a text. Lines break at the width if the style wraps, and are aligned within it; 0 is endless.</summary>
    public static TextLayout Build(string text, in TextStyle style, float width = 0) => TextBuilder.Shared.Build(text, style, width);

    /// <summary>Lays out a text at the style's size, or at the largest smaller one at which it fits into the box.</summary>
    public static TextLayout Fit(string text, in TextStyle style, Vector2 box, float smallest = 8)
    {
        var layout = Build(text, style, box.X);
        if (layout.FitsInto(box)) return layout;
        float low = MathF.Min(smallest, style.Size), high = style.Size;
        var best = Build(text, style with { Size = low }, box.X);
        while (high - low > 0.5f)
        {
            var size = (low + high) / 2;
            layout = Build(text, style with { Size = size }, box.X);
            if (layout.FitsInto(box)) (best, low) = (layout, size);
            else high = size;
        }

        return best;
    }

    /// <summary>The caret before the letter with this index, without width.</summary>
    public Rect Caret(int index)
    {
        index = Math.Clamp(index, 0, _carets.Length - 1);
        var line = Lines[LineOf(index)];
        return new Rect(_carets[index], line.Box.Min.Y, 0, line.Box.Height);
    }

    /// <summary>The index of the letter before which a point lies; the line is the nearest one.</summary>
    public int IndexAt(Vector2 point)
    {
        var number = 0;
        while (number < Lines.Length - 1 && point.Y < Lines[number].Box.Min.Y) number++;
        var line = Lines[number];
        var best = line.Start;
        var last = number + 1 < Lines.Length ? Lines[number + 1].Start - 1 : _carets.Length - 1;
        for (var i = line.Start; i <= last; i++)
            if (MathF.Abs(_carets[i] - point.X) < MathF.Abs(_carets[best] - point.X)) best = i;
        return best;
    }

    /// <summary>The number of the line that holds a letter's index.</summary>
    public int LineOf(int index)
    {
        var number = 0;
        while (number < Lines.Length - 1 && index >= Lines[number + 1].Start) number++;
        return number;
    }

    private bool FitsInto(Vector2 box) => Size.X <= box.X + 0.01f && Size.Y <= box.Y + 0.01f;
}
