/*
 * Renders a sprite's vector file with Skia into a square bitmap and hands its pixels to raylib as
 * the window's icon.
 */
using Raylib_cs;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>The small picture by which the system shows the window.</summary>
internal static class WindowIcon
{
    private const int Side = 64;

    public static unsafe void Set(Sprite picture)
    {
        // Skia draws on a premultiplied surface, but the icon needs straight alpha; ReadPixels
        // converts while copying into this bitmap.
        using var pixels = new SKBitmap(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var surface = SKSurface.Create(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul)))
        {
            // The longer side sets the scale: 128 by 32 units shrink by 0.5 to 64 by 16 pixels.
            new SvgPicture(picture.File).Draw(surface.Canvas, Side / MathF.Max(picture.Size.X, picture.Size.Y));
            surface.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        }

        // The window copies the pixels.
        Raylib.SetWindowIcon(new Raylib_cs.Image
        {
            Data = (void*)pixels.GetPixels(),
            Width = Side,
            Height = Side,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }
}
