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
    private Buffer<TextGlyph> _glyphs;
    private Buffer<TextLine> _lines;
    private Buffer<float> _carets;

    internal TextLayout() { }

    public TextStyle Style { get; private set; }

    /// <summary>The room that the text wants: its widest line and all lines' height.</summary>
    public Vector2 Size { get; private set; }

    public ReadOnlySpan<TextLine> Lines => _lines.Items;
    public ReadOnlySpan<TextGlyph> Glyphs => _glyphs.Items;

    /// <summary>The glyphs' pixels as they were last drawn.</summary>
    internal TextPixels Pixels { get; } = new();

    /// <summary>Lays out a text. Lines break at the width if the style wraps, and are aligned within it; 0 is endless.</summary>
    public static TextLayout Build(string text, in TextStyle style, float width = 0) => Build(text, style, width, null);

    /// <summary>Lays out a text in place of an earlier one, whose memory it uses again.</summary>
    internal static TextLayout Build(string text, in TextStyle style, float width, TextLayout? into)
    {
        into ??= new TextLayout();
        TextBuilder.Shared.Build(text, style, width, into);
        return into;
    }

    /// <summary>Lays out a text at the style's size, or at the largest smaller one at which it fits into the box.</summary>
    public static TextLayout Fit(string text, in TextStyle style, Vector2 box, float smallest = 8) => Fit(text, style, box, smallest, null);

    /// <summary>Lays out a text in place of an earlier one, whose memory it uses again.</summary>
    internal static TextLayout Fit(string text, in TextStyle style, Vector2 box, float smallest, TextLayout? into)
    {
        into = Build(text, style, box.X, into);
        if (into.FitsInto(box)) return into;
        float low = MathF.Min(smallest, style.Size), high = style.Size;
        while (high - low > 0.5f)
        {
            var size = (low + high) / 2;
            Build(text, style with { Size = size }, box.X, into);
            if (into.FitsInto(box)) low = size;
            else high = size;
        }

        return into.Style.Size == low ? into : Build(text, style with { Size = low }, box.X, into);
    }

    internal void Take(in TextStyle style, Vector2 size, ReadOnlySpan<TextGlyph> glyphs, ReadOnlySpan<TextLine> lines, ReadOnlySpan<float> carets)
    {
        (Style, Size) = (style, size);
        _glyphs.Take(glyphs);
        _lines.Take(lines);
        _carets.Take(carets);
        Pixels.Forget();
    }

    /// <summary>The caret before the letter with this index, without width.</summary>
    public Rect Caret(int index)
    {
        var carets = _carets.Items;
        index = Math.Clamp(index, 0, carets.Length - 1);
        var line = Lines[LineOf(index)];
        return new Rect(carets[index], line.Box.Min.Y, 0, line.Box.Height);
    }

    /// <summary>The index of the letter before which a point lies; the line is the nearest one.</summary>
    public int IndexAt(Vector2 point)
    {
        var carets = _carets.Items;
        var number = 0;
        while (number < Lines.Length - 1 && point.Y < Lines[number].Box.Min.Y) number++;
        var line = Lines[number];
        var best = line.Start;
        var last = number + 1 < Lines.Length ? Lines[number + 1].Start - 1 : carets.Length - 1;
        for (var i = line.Start; i <= last; i++)
            if (MathF.Abs(carets[i] - point.X) < MathF.Abs(carets[best] - point.X)) best = i;
        return best;
    }

    /// <summary>The number of the line that holds a letter's index.</summary>
    public int LineOf(int index)
    {
        var number = 0;
        while (number < Lines.Length - 1 && index >= Lines[number + 1].Start) number++;
        return number;
    }

    /// <summary>An array that is longer than what it holds, once it has held more.</summary>
    private struct Buffer<T>
    {
        private T[]? _items;
        private int _count;

        public readonly ReadOnlySpan<T> Items => _items.AsSpan(0, _count);

        public void Take(ReadOnlySpan<T> items)
        {
            if (_items == null || _items.Length < items.Length) _items = new T[items.Length];
            items.CopyTo(_items);
            _count = items.Length;
        }
    }

    private bool FitsInto(Vector2 box) => Size.X <= box.X + 0.01f && Size.Y <= box.Y + 0.01f;
}
