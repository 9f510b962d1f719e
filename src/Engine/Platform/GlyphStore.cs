/*
 * Rounds a request for a letter to a key and returns the image stored under it. On a miss, Draw
 * paints the glyph's outline in white into a pixel block, adds it to the shared pages and returns
 * its place there with a rectangle around the pen's position. Clear forgets the images but leaves
 * the pages themselves as they are.
 */
using System.Numerics;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>Draws glyphs when they are first seen and keeps them on the shared pages.</summary>
internal sealed class GlyphStore(TexturePages pages)
{
    private const float SmallLetters = 40;
    private const float Slant = -0.2f;

    private readonly record struct Key(FontFace Face, ushort Glyph, int Size, int Shift, int Outline, bool Slanted);

    private readonly Dictionary<Key, GlyphImage> _glyphs = [];

    public void Clear() => _glyphs.Clear();

    public GlyphImage Get(FontFace face, ushort glyph, float pixels, float shift, float outline, bool slanted)
    {
        // Small letters are drawn at quarters of a pixel, so that they stand evenly; halves do for large ones.
        var quarters = pixels < SmallLetters ? (int)(shift * 4) : (int)(shift * 2) * 2;
        // Size and outline count in eighths of a pixel: 13.3 and 13.25 both give 106. The image is
        // drawn at the exact size of whoever asked first.
        var key = new Key(face, glyph, (int)MathF.Round(pixels * 8), quarters, (int)MathF.Round(outline * 8), slanted);
        if (_glyphs.TryGetValue(key, out var known)) return known;
        WorkLog.Begin();
        var image = _glyphs[key] = Draw(face, glyph, pixels, quarters / 4f, outline, slanted);
        WorkLog.End("draws letters");
        return image;
    }

    private GlyphImage Draw(FontFace face, ushort glyph, float pixels, float shift, float outline, bool slanted)
    {
        using var font = new SKFont(face.Typeface, pixels, 1, slanted ? Slant : 0) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        using var path = font.GetGlyphPath(glyph);
        // A glyph without an outline, such as a space, gives the default image; Get stores that
        // too and does not try again.
        if (path == null || path.IsEmpty) return default;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        if (outline > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            // A stroke lies half on either side of the path, so twice the width leaves the full
            // outline outside.
            paint.StrokeWidth = outline * 2;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }

        var bounds = path.Bounds;
        // The box grows outwards to whole pixels: from 0.3 to 7.6 with a shift of 0.5 gives left 0
        // and width 9.
        var left = (int)MathF.Floor(bounds.Left + shift - outline);
        var top = (int)MathF.Floor(bounds.Top - outline);
        var width = (int)MathF.Ceiling(bounds.Right + shift + outline) - left;
        var height = (int)MathF.Ceiling(bounds.Bottom + outline) - top;
        using var block = PixelBlock.OfPath(path, paint, width, height, shift - left, -top);
        // Skia counts y downwards, the rectangle upwards: top -10 and height 12 put its lower edge
        // at -2, beneath the baseline.
        return new GlyphImage(pages.Add(block, new Vector2(width, height)), new Rect(left, -top - height, width, height));
    }
}
