using System.Numerics;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>Pictures that come as the bytes of a PNG, JPEG or similar file, such as a player's portrait.</summary>
public static class EncodedPicture
{
    private const int LargestSide = 4096;

    /// <summary>A sprite of the picture; null for bytes that are none, or one that is too large.</summary>
    public static Sprite? Read(byte[] bytes)
    {
        using var codec = SKCodec.Create(new MemoryStream(bytes));
        if (codec?.Info is not { Width: > 0 and <= LargestSide, Height: > 0 and <= LargestSide } info) return null;
        return new Sprite("a picture from outside", "", new Vector2(info.Width, info.Height), Vector4.Zero) { Data = bytes };
    }

    internal static void Draw(byte[] bytes, SKCanvas canvas, int width, int height)
    {
        using var picture = SKImage.FromEncodedData(bytes) ?? throw new InvalidDataException("its end is missing");
        canvas.DrawImage(picture, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
