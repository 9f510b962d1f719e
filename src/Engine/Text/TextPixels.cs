using System.Numerics;

namespace Varnok.Engine;

/// <summary>The glyph images of a layout at the size at which it was last drawn, so a steady text looks nothing up.</summary>
internal sealed class TextPixels
{
    private GlyphImage[] _fill = [];
    private GlyphImage[] _rim = [];
    private IImages? _images;
    private int _generation;
    private float _scale = -1;
    private Vector2? _place;

    /// <summary>Pixels of a unit at which the glyphs were made.</summary>
    public float Made { get; private set; }

    public ReadOnlySpan<GlyphImage> Fill => _fill;

    /// <summary>The same glyphs with the outline around them; empty without one.</summary>
    public ReadOnlySpan<GlyphImage> Rim => _rim;

    /// <summary>True if the text is where it was when it was last drawn, or drawn for the first time.</summary>
    public bool IsResting(Vector2 place)
    {
        var rests = _place == null || _place == place;
        _place = place;
        return rests;
    }

    public void Update(TextLayout layout, IImages images, float scale)
    {
        if (_images == images && _generation == images.Generation && _scale == scale) return;
        var made = images.GlyphScale(scale);
        var same = _images == images && _generation == images.Generation && made == Made;
        (_images, _generation, _scale, Made) = (images, images.Generation, scale, made);
        if (same) return;
        _fill = Make(layout, images, made, 0, _fill);
        if (layout.Style.Outline > 0) _rim = Make(layout, images, made, layout.Style.Outline * made, _rim);
    }

    private static GlyphImage[] Make(TextLayout layout, IImages images, float made, float outline, GlyphImage[] into)
    {
        if (into.Length != layout.Glyphs.Length) into = new GlyphImage[layout.Glyphs.Length];
        for (var i = 0; i < into.Length; i++)
        {
            var glyph = layout.Glyphs[i];
            var x = glyph.At.X * made;
            into[i] = images.Glyph(glyph.Face, glyph.Id, glyph.Size * made, x - MathF.Floor(x), outline, glyph.Slanted);
        }

        return into;
    }
}
