using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>Says where a picture is see-through, by a small copy that is drawn when it is first asked for.</summary>
internal static class SpriteMask
{
    private const float LongSide = 96;

    private sealed record Mask(int Width, int Height, byte[] Alpha);

    private static readonly ConditionalWeakTable<Sprite, Mask> Masks = [];

    /// <summary>The picture's alpha at a part (0 to 1, y up) of it.</summary>
    public static float AlphaAt(this Sprite sprite, Vector2 part)
    {
        var mask = Masks.GetValue(sprite, Draw);
        var x = Math.Clamp((int)(part.X * mask.Width), 0, mask.Width - 1);
        var y = Math.Clamp((int)((1 - part.Y) * mask.Height), 0, mask.Height - 1);
        return mask.Alpha[(y * mask.Width) + x] / 255f;
    }

    private static Mask Draw(Sprite sprite)
    {
        var scale = LongSide / MathF.Max(sprite.Size.X, sprite.Size.Y);
        var width = Math.Max(1, (int)MathF.Ceiling(sprite.Size.X * scale));
        var height = Math.Max(1, (int)MathF.Ceiling(sprite.Size.Y * scale));
        var alpha = new byte[width * height];
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            new SvgPicture(sprite.File).Draw(canvas, scale);
        }

        var pixels = bitmap.GetPixelSpan();
        for (var i = 0; i < alpha.Length; i++) alpha[i] = pixels[((i / width) * bitmap.RowBytes) + ((i % width) * 4) + 3];
        return new Mask(width, height, alpha);
    }
}
