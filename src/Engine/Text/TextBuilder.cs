using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Varnok.Engine;

/// <summary>Turns a text into a layout; its lists are used again, as counters change their text often.</summary>
internal sealed class TextBuilder
{
    [ThreadStatic] private static TextBuilder? _shared;

    private readonly record struct Letter(int Index, int Length, int Code, FontFace Face, ushort Glyph, float Advance, TextLook Look);

    private readonly List<Letter> _letters = [];
    private readonly List<TextGlyph> _glyphs = [];
    private readonly List<TextLine> _lines = [];
    private readonly TextTags _tags = new();
    private readonly List<float> _carets = [];
    private TextStyle _style;
    private float _top;

    public static TextBuilder Shared => _shared ??= new TextBuilder();

    public void Build(string text, in TextStyle style, float width, TextLayout into)
    {
        _style = style;
        _letters.Clear();
        _glyphs.Clear();
        _lines.Clear();
        _top = 0;
        CollectionsMarshal.SetCount(_carets, text.Length + 1);
        CollectionsMarshal.AsSpan(_carets).Clear();
        Read(text);

        var limit = width > 0 && style.Wrap ? width : float.PositiveInfinity;
        var start = 0;
        var startIndex = 0;
        while (true)
        {
            var end = FindBreak(start, limit, out var next);
            var endIndex = end < _letters.Count ? _letters[end].Index : text.Length;
            var nextIndex = next < _letters.Count ? _letters[next].Index : text.Length;
            var hardEnd = next > end && _letters[next - 1].Code == '\n';
            AddLine(start, end, startIndex, endIndex, nextIndex);
            // A line break at the very end still opens one more, empty line.
            if (next >= _letters.Count && !hardEnd) break;
            start = next;
            startIndex = nextIndex;
        }

        var size = Vector2.Zero;
        foreach (var line in _lines) size = new Vector2(MathF.Max(size.X, line.Box.Width), -line.Box.Min.Y);
        Align(width > 0 ? width : size.X);
        into.Take(style, size, CollectionsMarshal.AsSpan(_glyphs), CollectionsMarshal.AsSpan(_lines), CollectionsMarshal.AsSpan(_carets));
    }

    private void Read(string text)
    {
        var look = new TextLook(_style.Size, _style.Bold, _style.Italic, _style.Color);
        _tags.Begin();
        for (var i = 0; i < text.Length;)
        {
            if (_style.Tags && text[i] == '<')
            {
                var tag = _tags.Read(text.AsSpan(i), ref look);
                i += tag;
                if (tag > 0) continue;
            }

            if (Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            if (_style.Tags && i > 0 && char.IsAsciiDigit(text[i - 1]) && Magnitude.At(text, i, look.Color) is { } magnitude)
            {
                AddGap(look.Size * Magnitude.Gap);
                var unit = look with { Size = look.Size * Magnitude.Size, Color = magnitude.Color with { A = look.Color.A } };
                for (var end = i + magnitude.Length; i < end; i++) Append(i, 1, text[i], unit);
                continue;
            }

            if (rune.Value != '\r') Append(i, length, rune.Value, look);
            i += length;
        }
    }

    /// <summary>Room behind the last letter.</summary>
    private void AddGap(float width) => _letters[^1] = _letters[^1] with { Advance = _letters[^1].Advance + width };

    private void Append(int index, int length, int code, in TextLook look)
    {
        var face = FontFace.Get(_style.Font, look.Bold);
        if (code == '\n')
        {
            _letters.Add(new Letter(index, length, code, face, 0, 0, look));
            return;
        }

        var shown = code == '\t' ? ' ' : code;
        face = face.For(shown, out var glyph);
        _letters.Add(new Letter(index, length, code, face, glyph, face.Advance(glyph) * look.Size * (code == '\t' ? 4 : 1), look));
    }

    /// <summary>The letter at which the line ends, and the one that opens the next line.</summary>
    private int FindBreak(int start, float limit, out int next)
    {
        var width = 0f;
        int breakEnd = -1, breakNext = -1;
        for (var i = start; i < _letters.Count; i++)
        {
            var letter = _letters[i];
            if (letter.Code == '\n')
            {
                next = i + 1;
                return i;
            }

            if (letter.Code is ' ' or '\t')
            {
                // Spaces at a break belong to no line's width.
                if (i == start || _letters[i - 1].Code is not (' ' or '\t')) breakEnd = i;
                breakNext = i + 1;
                width += letter.Advance;
                continue;
            }

            if (i > start && _letters[i - 1].Code is not (' ' or '\t') && MayBreakBetween(_letters[i - 1].Code, letter.Code)) breakEnd = breakNext = i;
            width += letter.Advance;
            if (width <= limit + 0.01f || i == start) continue;
            if (breakNext > start && breakEnd > start)
            {
                next = breakNext;
                return breakEnd;
            }

            // A single word that is too wide breaks where it must, never before a mark that sits on its letter.
            var cut = i;
            while (cut > start + 1 && IsMark(_letters[cut].Code)) cut--;
            next = cut;
            return cut;
        }

        next = _letters.Count;
        return _letters.Count;
    }

    private void AddLine(int start, int end, int startIndex, int endIndex, int nextIndex)
    {
        var main = start < _letters.Count ? _letters[start] : _letters.Count > 0 ? _letters[^1] : default;
        var size = main.Face == null ? _style.Size : main.Look.Size;
        var face = FontFace.Get(_style.Font, _style.Bold);
        float above = face.Ascent * size, below = face.Descent * size;
        for (var i = start; i < end; i++)
        {
            above = MathF.Max(above, _letters[i].Face.Ascent * _letters[i].Look.Size);
            below = MathF.Max(below, _letters[i].Face.Descent * _letters[i].Look.Size);
        }

        var baseline = _top - above;
        var x = 0f;
        var index = startIndex;
        for (var i = start; i < end; i++)
        {
            var letter = _letters[i];
            while (index <= letter.Index) _carets[index++] = x;
            if (letter.Code is not (' ' or '\t'))
                _glyphs.Add(new TextGlyph(letter.Face, letter.Glyph, new Vector2(x, baseline), letter.Look.Size, letter.Look.Italic, letter.Look.Color));
            x += letter.Advance;
        }

        var width = x;
        // The caret can stand behind each space that hangs over the line's end.
        for (var i = end; i < _letters.Count && _letters[i].Index < nextIndex; i++)
        {
            while (index <= _letters[i].Index) _carets[index++] = x;
            x += _letters[i].Advance;
        }

        while (index < Math.Max(nextIndex, endIndex + 1) && index < _carets.Count) _carets[index++] = x;
        var height = above + below;
        _lines.Add(new TextLine(startIndex, endIndex, new Rect(0, _top - height, width, height), baseline));
        _top -= height * _style.LineSpacing;
    }

    private void Align(float width)
    {
        if (_style.Align == TextAlign.Left) return;
        var glyph = 0;
        for (var i = 0; i < _lines.Count; i++)
        {
            var line = _lines[i];
            var shift = (width - line.Box.Width) * (_style.Align == TextAlign.Center ? 0.5f : 1);
            _lines[i] = line with { Box = new Rect(line.Box.Min + new Vector2(shift, 0), line.Box.Size) };
            var next = i + 1 < _lines.Count ? _lines[i + 1].Start : _carets.Count;
            for (var caret = line.Start; caret < next; caret++) _carets[caret] += shift;
            for (; glyph < _glyphs.Count && _glyphs[glyph].At.Y == line.Baseline; glyph++)
                _glyphs[glyph] = _glyphs[glyph] with { At = _glyphs[glyph].At + new Vector2(shift, 0) };
        }
    }

    /// <summary>Scripts without spaces may break between any two letters, but not before closing punctuation.</summary>
    private static bool MayBreakBetween(int before, int after) =>
        before == '-' ? after > ' ' && !char.IsAsciiDigit((char)Math.Min(after, 0xFFFF))
        : (IsIdeograph(before) || IsIdeograph(after)) && !"、。，．！？：；）」』】〉》ー)!?,.:;%".Contains((char)Math.Min(after, 0xFFFF)) && !"（「『【〈《(".Contains((char)Math.Min(before, 0xFFFF)) && !IsMark(after);

    private static bool IsIdeograph(int code) => code is >= 0x2E80 and <= 0x9FFF or >= 0xAC00 and <= 0xD7AF or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;

    private static bool IsMark(int code) =>
        Rune.IsValid(code) && Rune.GetUnicodeCategory(new Rune(code)) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.SpacingCombiningMark;
}
