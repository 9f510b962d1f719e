using SkiaSharp;

namespace Varnok.Engine;

/// <summary>One font in one weight: which letters it has and how wide they are. Widths are for size 1.</summary>
public sealed class FontFace
{
    private const int MeasureSize = 1000;

    private static readonly Dictionary<(string, bool), FontFace> Faces = [];
    private static readonly Dictionary<(int, bool), FontFace?> Others = [];
    private static readonly Dictionary<string, FontFace> OtherFamilies = [];
    private static readonly Lock Gate = new();

    private readonly bool _bold;
    private readonly SKFont _measure;
    private readonly Dictionary<int, ushort> _glyphs = [];
    private readonly Dictionary<ushort, float> _advances = [];

    private FontFace(SKTypeface typeface, bool bold)
    {
        Typeface = typeface;
        _bold = bold;
        _measure = new SKFont(typeface, MeasureSize) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        var metrics = _measure.Metrics;
        Ascent = -metrics.Ascent / MeasureSize;
        Descent = metrics.Descent / MeasureSize;
    }

    public float Ascent { get; }
    public float Descent { get; }
    internal SKTypeface Typeface { get; }

    /// <summary>The interface font in a weight; bold text takes the next heavier weight that stands out.</summary>
    public static FontFace Get(string font, bool bold)
    {
        lock (Gate)
        {
            if (Faces.TryGetValue((font, bold), out var face)) return face;
            var data = InterfaceFont.Read(bold ? "Bold" : font) ?? InterfaceFont.Read("Regular");
            var typeface = data == null ? SKTypeface.Default : SKTypeface.FromData(data);
            face = new FontFace(typeface, bold || font is "Bold" or "SemiBold");
            Faces[(font, bold)] = face;
            return face;
        }
    }

    /// <summary>Width of a glyph at size 1.</summary>
    public float Advance(ushort glyph)
    {
        lock (Gate)
        {
            if (_advances.TryGetValue(glyph, out var advance)) return advance;
            Span<float> widths = [0];
            _measure.GetGlyphWidths([glyph], widths, default);
            return _advances[glyph] = widths[0] / MeasureSize;
        }
    }

    /// <summary>The face that has a letter: this one, or one of the system's fonts.</summary>
    public FontFace For(int code, out ushort glyph)
    {
        lock (Gate)
        {
            if (!_glyphs.TryGetValue(code, out glyph)) _glyphs[code] = glyph = _measure.GetGlyph(code);
            if (glyph != 0 || code < ' ') return this;
            var other = OtherFor(code, _bold);
            if (other == null) return this;
            glyph = other._measure.GetGlyph(code);
            return other;
        }
    }

    private static FontFace? OtherFor(int code, bool bold)
    {
        if (Others.TryGetValue((code, bold), out var known)) return known;
        // A font that helped once is asked first, so that a word keeps one look.
        FontFace? face = null;
        foreach (var other in OtherFamilies.Values)
        {
            if (other._bold != bold || other._measure.GetGlyph(code) == 0) continue;
            face = other;
            break;
        }

        if (face == null && SystemFonts.Find(code, bold) is { } typeface)
        {
            var name = $"{typeface.FamilyName}/{bold}";
            if (!OtherFamilies.TryGetValue(name, out face)) OtherFamilies[name] = face = new FontFace(typeface, bold);
        }

        return Others[(code, bold)] = face;
    }
}
