/*
 * Holds an unmanaged block of pixels that Skia draws into directly. OfPicture and OfPath allocate
 * a block and fill it through Paint; OfPicture then copies the outer pixels into the rim, while
 * OfPath leaves the rim as it was drawn. The caller owns the block and must dispose it once the
 * pixels are uploaded or copied, for nothing else frees them.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>Pixels on their way to a texture: r, g, b, a, premultiplied, with a rim of one pixel all around.</summary>
internal sealed class PixelBlock : IDisposable
{
    private const int Rim = 1;

    private PixelBlock(int width, int height)
    {
        Width = width;
        Height = height;
        unsafe
        {
            // Zeroed memory is fully transparent, and drawing starts on it without clearing first.
            Pixels = (IntPtr)NativeMemory.AllocZeroed((nuint)(FullWidth * FullHeight * 4));
        }
    }

    /// <summary>Size without the rim.</summary>
    public int Width { get; }
    public int Height { get; }
    public int FullWidth => Width + (2 * Rim);
    public int FullHeight => Height + (2 * Rim);
    public IntPtr Pixels { get; private set; }

    /// <summary>Draws a picture; its outermost pixels are repeated in the rim, so that it can be stretched without a seam.</summary>
    public static PixelBlock OfPicture(Sprite sprite, int width, int height, float scale)
    {
        var block = new PixelBlock(width, height);
        try
        {
            var picture = sprite.Data == null ? new SvgPicture(sprite.File) : null;
            block.Paint(canvas =>
            {
                canvas.Translate(Rim, Rim);
                // Keeps the picture out of the rim, which RepeatEdges fills afterwards.
                canvas.ClipRect(new SKRect(0, 0, width, height));
                if (picture != null) picture.Draw(canvas, scale);
                else EncodedPicture.Draw(sprite.Data!, canvas, width, height);
            });
        }
        catch (Exception fault)
        {
            // A picture that fails still yields a block of the size asked for, with whatever was
            // drawn before the fault, so callers need no case of their own.
            Log.Error($"the picture {sprite} cannot be drawn: {fault.Message}");
        }

        block.RepeatEdges();
        return block;
    }

    /// <summary>Draws a letter and a shape for nobody, so that the code for it is loaded when the first frame needs it.</summary>
    public static void Rehearse()
    {
        const string shapes = """
            <svg viewBox="0 0 4 4"><linearGradient id="g"><stop offset="0" stop-color="#FFF"/><stop offset="1" stop-color="#000"/></linearGradient>
            <g opacity=".5"><rect width="4" height="4" rx="1" fill="url(#g)"/><path d="M0 0h4v4z" fill="#FFF" stroke="#000"/><circle cx="2" cy="2" r="1"/></g></svg>
            """;
        using var reader = new StringReader(shapes);
        using var block = new PixelBlock(4, 4);
        var picture = new SvgPicture(reader);
        block.Paint(canvas => picture.Draw(canvas, 1));
        foreach (var bold in (ReadOnlySpan<bool>)[false, true])
        {
            var face = FontFace.Get("Regular", bold).For('a', out var glyph);
            face.Advance(glyph);
            using var font = new SKFont(face.Typeface, 20);
            using var path = font.GetGlyphPath(glyph);
            if (path == null) continue;
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 2 };
            using var letter = OfPath(path, paint, 20, 20, 0, 20);
        }
    }

    /// <summary>
    /// Moves the path by x and y, counted from inside the rim. There is no clip, and the edges are
    /// not repeated: a letter should fade into transparent pixels, not be drawn out at its border.
    /// </summary>
    public static PixelBlock OfPath(SKPath path, SKPaint paint, int width, int height, float x, float y)
    {
        var block = new PixelBlock(width, height);
        block.Paint(canvas =>
        {
            canvas.Translate(Rim + x, Rim + y);
            canvas.DrawPath(path, paint);
        });
        return block;
    }

    /// <summary>How much each pixel covers, row by row from the top, without the rim.</summary>
    public unsafe byte[] CopyAlpha()
    {
        var alpha = new byte[Width * Height];
        // Each pixel is read as one number. On a little-endian machine its last byte, alpha, is
        // the highest, hence the shift by 24. With a width of 4 a full row has 6 pixels, so the
        // first inner pixel is at index 7.
        var all = new ReadOnlySpan<uint>((void*)Pixels, FullWidth * FullHeight);
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++) alpha[(y * Width) + x] = (byte)(all[((y + Rim) * FullWidth) + x + Rim] >> 24);
        return alpha;
    }

    private void Paint(Action<SKCanvas> draw)
    {
        var info = new SKImageInfo(FullWidth, FullHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        // The surface works on the block's own memory, so nothing is copied back, and the block
        // must stay alive until the surface is gone.
        using var surface = SKSurface.Create(info, Pixels, info.RowBytes);
        draw(surface.Canvas);
    }

    private unsafe void RepeatEdges()
    {
        var all = new Span<uint>((void*)Pixels, FullWidth * FullHeight);
        // Inner rows run from 1 to Height inclusive, as the rim shifts them by one.
        for (var y = Rim; y <= Height; y++)
        {
            var row = all.Slice(y * FullWidth, FullWidth);
            row[0] = row[1];
            row[^1] = row[^2];
        }

        // Rows come after columns, because the copied rows then bring their filled ends along, and
        // these make the corners. With a height of 4, row 1 goes to row 0 and row 4 to row 5.
        all.Slice(FullWidth, FullWidth).CopyTo(all);
        all.Slice(Height * FullWidth, FullWidth).CopyTo(all[((Height + 1) * FullWidth)..]);
    }

    public unsafe void Dispose()
    {
        NativeMemory.Free((void*)Pixels);
        // Freeing a null pointer does nothing, so a second call does no harm.
        Pixels = 0;
    }
}
