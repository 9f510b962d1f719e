using SkiaSharp;

namespace Varnok.Engine;

/// <summary>Draws a picture once, tiny, to see that all of it can be drawn.</summary>
internal static class SvgCheck
{
    private const int Side = 16;

    public static void Draw(string file, float size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Side, Side));
        new SvgPicture(file).Draw(surface.Canvas, Side / MathF.Max(size, 1));
    }
}
