using System.Numerics;

namespace Varnok.Engine;

/// <summary>A piece of a texture page in its pixels, the picture's lower left corner first.</summary>
public readonly record struct ImageRegion(int Page, Vector2 Min, Vector2 Max);

/// <summary>A drawn glyph: its piece of a page, and the rectangle in pixels from the baseline's start, y up.</summary>
public readonly record struct GlyphImage(ImageRegion Region, Rect Box);

/// <summary>Keeps the pixels of pictures and glyphs, made at the size at which they are seen.</summary>
public interface IImages
{
    /// <summary>Pixels of a reference unit; the canvas sets it, and pictures are sharpest at this scale.</summary>
    float Scale { get; set; }

    /// <summary>Grows when the pages were laid out anew: regions that were kept are then void.</summary>
    int Generation { get; }

    /// <summary>The picture's pixels for a scale; false while they are not there yet.</summary>
    bool Find(Sprite sprite, float pixelsPerUnit, out ImageRegion region);

    /// <summary>The scale at which glyphs are made that are seen at a wanted one.</summary>
    float GlyphScale(float pixelsPerUnit);

    /// <summary>A glyph's pixels, drawn a part of a pixel to the right, with an outline that many pixels wide around it.</summary>
    GlyphImage Glyph(FontFace face, ushort glyph, float pixels, float shift, float outline, bool slanted);
}

/// <summary>Images without pixels, for a run without a window.</summary>
public sealed class NoImages : IImages
{
    public float Scale { get; set; } = 1;
    public int Generation => 1;

    public bool Find(Sprite sprite, float pixelsPerUnit, out ImageRegion region)
    {
        region = new ImageRegion(0, Vector2.Zero, Vector2.One);
        return true;
    }

    public float GlyphScale(float pixelsPerUnit) => pixelsPerUnit;

    public GlyphImage Glyph(FontFace face, ushort glyph, float pixels, float shift, float outline, bool slanted) =>
        new(new ImageRegion(0, Vector2.Zero, Vector2.One), new Rect(0, 0, face.Advance(glyph) * pixels, pixels * 0.7f));
}
