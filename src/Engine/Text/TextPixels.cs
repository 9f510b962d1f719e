using System.Numerics;

namespace Varnok.Engine;

/// <summary>The glyph images of a layout at the size at which it was last drawn, so a steady text looks nothing up.</summary>
internal sealed class TextPixels
{
    private GlyphImage[] _fill = [];
    private GlyphImage[] _rim = [];
    private int _fillCount;
    private int _rimCount;
    private IImages? _images;
    private int _generation;
    private float _scale = -1;
    private Vector2? _place;

    /// <summary>Pixels of a unit at which the glyphs were made.</summary>
    public float Made { get; private set; }

    public ReadOnlySpan<GlyphImage> Fill => _fill.AsSpan(0, _fillCount);

    /// <summary>The same glyphs with the outline around them; empty without one.</summary>
    public ReadOnlySpan<GlyphImage> Rim => _rim.AsSpan(0, _rimCount);

    /// <summary>The layout holds another text now.</summary>
    public void Forget()
    {
        (_images, _scale, _place) = (null, -1, null);
        (_fillCount, _rimCount) = (0, 0);
    }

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
        _fillCount = Make(layout, images, made, 0, ref _fill);
        if (layout.Style.Outline > 0) _rimCount = Make(layout, images, made, layout.Style.Outline * made, ref _rim);
    }

    private static int Make(TextLayout layout, IImages images, float made, float outline, ref GlyphImage[] into)
    {
        var glyphs = layout.Glyphs;
        if (into.Length < glyphs.Length) into = new GlyphImage[glyphs.Length];
        for (var i = 0; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            var x = glyph.At.X * made;
            into[i] = images.Glyph(glyph.Face, glyph.Id, glyph.Size * made, x - MathF.Floor(x), outline, glyph.Slanted);
        }

        return glyphs.Length;
    }
}
