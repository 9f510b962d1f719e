/*
 * Turns a laid-out text into quads, one for each glyph image that has width. The first method
 * skips text that can't be seen, has the layout's glyph images updated for the present scale, and
 * builds a matrix from image pixels to the window. It then calls the second method for the shadow,
 * the outline and the fill, in that order, so that later layers cover earlier ones.
 */
using System.Numerics;

namespace Varnok.Engine;

public sealed partial class DrawList
{
    /// <summary>Draws a text whose upper left corner is given; the tint multiplies the text's own colours.</summary>
    public void Text(TextLayout layout, in Matrix4x4 place, Vector2 topLeft, Color tint)
    {
        var scale = ScaleOf(place);
        if (layout.Glyphs.Length == 0 || scale < 0.001f) return;
        var style = layout.Style;
        // The margin lets outline, shadow and glyphs that overhang their line boxes still count as
        // visible.
        var reach = style.Outline + MathF.Max(MathF.Abs(style.Shadow.X), MathF.Abs(style.Shadow.Y)) + style.Size;
        var first = layout.Lines[0].Box;
        var left = first.Min.X;
        var right = first.Max.X;
        foreach (var line in layout.Lines)
        {
            left = MathF.Min(left, line.Box.Min.X);
            right = MathF.Max(right, line.Box.Max.X);
        }

        // Y points up, so the box reaches down from the top left corner. Testing before the update
        // spares unseen text the making of glyph images.
        if (!Sees(place, new Rect(topLeft.X + left - reach, topLeft.Y - layout.Size.Y - reach, right - left + (2 * reach), layout.Size.Y + (2 * reach)))) return;
        var pixels = layout.Pixels;
        pixels.Update(layout, Images, scale);

        // From the pixels of the images to those of the window; exactly one to one for a text at rest.
        var shrink = 1 / pixels.Made;
        var toWindow = place;
        toWindow.M11 *= shrink;
        toWindow.M12 *= shrink;
        toWindow.M21 *= shrink;
        toWindow.M22 *= shrink;
        var origin = Vector2.Transform(topLeft, place);
        if (place.M12 == 0 && place.M21 == 0 && MathF.Abs(toWindow.M11 - 1) < 0.001f && MathF.Abs(toWindow.M22 - 1) < 0.001f)
        {
            // Snapping to exactly 1 removes rounding error, which would otherwise blur glyphs
            // across neighbouring pixels.
            toWindow.M11 = toWindow.M22 = 1;
            // A text that moves would jump from pixel to pixel beside a picture that glides.
            if (pixels.IsResting(origin)) origin = Round(origin);
        }

        toWindow.M41 = origin.X;
        toWindow.M42 = origin.Y;

        var outlined = pixels.Rim.Length > 0;
        if (style.Shadow != Vector2.Zero && style.ShadowColor.A > 0)
            Letters(layout, outlined ? pixels.Rim : pixels.Fill, toWindow, style.Shadow * pixels.Made, style.ShadowColor.WithAlpha(style.ShadowColor.A * tint.A), tint, ownColor: false);
        if (outlined) Letters(layout, pixels.Rim, toWindow, Vector2.Zero, style.OutlineColor.WithAlpha(style.OutlineColor.A * tint.A), tint, ownColor: false);
        Letters(layout, pixels.Fill, toWindow, Vector2.Zero, tint, tint, ownColor: true);
    }

    private void Letters(TextLayout layout, ReadOnlySpan<GlyphImage> images, in Matrix4x4 toWindow, Vector2 shift, Color color, Color tint, bool ownColor)
    {
        var glyphs = layout.Glyphs;
        var made = layout.Pixels.Made;
        var whole = Round(shift);
        var packed = Pack(color, false);
        Color? last = null;
        for (var i = 0; i < images.Length; i++)
        {
            ref readonly var image = ref images[i];
            if (image.Box.Width <= 0) continue;
            ref readonly var glyph = ref glyphs[i];
            // Packing is repeated only when the colour changes from one glyph to the next; the
            // empty start value forces it for the first.
            if (ownColor && last != glyph.Color)
            {
                last = glyph.Color;
                packed = Pack(glyph.Color * tint, false);
            }

            // Whole image pixels keep glyphs sharp: with 2 pixels to a unit, an X of 3.4 becomes
            // 6.8 and then 6.
            var at = new Vector2(MathF.Floor(glyph.At.X * made), MathF.Round(glyph.At.Y * made)) + whole;
            Add(image.Region.Page, toWindow, at + image.Box.Min, at + image.Box.Max, image.Region.Min, image.Region.Max, packed);
        }
    }
}
