using System.Numerics;
using System.Runtime.CompilerServices;

namespace Varnok.Engine;

/// <summary>Says where a picture is see-through, by a small copy that is drawn when it is first asked for.</summary>
public static class SpriteMask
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
        using var block = PixelBlock.OfPicture(sprite, width, height, scale);
        return new Mask(width, height, block.CopyAlpha());
    }
}
