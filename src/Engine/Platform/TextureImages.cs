using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>
/// Keeps pictures and glyphs in a few shared textures; very large pictures have one of their own. Everything is drawn
/// when it is first seen, and anew when the canvas's scale has settled after a resize.
/// </summary>
internal sealed class TextureImages : IImages
{
    private const int PageSize = 2048;
    private const int MostPages = 2;
    private const int LargeSide = 900;
    private const int LargestSide = 4096;
    private const double SettleSeconds = 0.25;
    private const int ForgetAfterFrames = 600;

    private readonly record struct GlyphKey(FontFace Face, ushort Glyph, int Size, int Shift, int Outline, bool Slanted);

    private sealed class Made
    {
        public float Scale;
        public ImageRegion Region;
        public uint OwnTexture;
        public long LastSeen;
    }

    private sealed class SpritePixels
    {
        public int Generation;
        public readonly List<Made> Sizes = [];
    }

    private readonly List<TexturePage> _pages = [];
    private readonly Dictionary<GlyphKey, GlyphImage> _glyphs = [];
    private readonly List<(Sprite Sprite, Made Made)> _large = [];
    private readonly Dictionary<int, uint> _largeTextures = [];
    private float _scale;
    private float _wantedScale;
    private long _scaleChanged;
    private long _frameStart = Stopwatch.GetTimestamp();
    private long _frame;
    private bool _full;
    private int _lastLarge;

    public int Generation { get; private set; } = 1;

    /// <summary>Time that a frame may spend on pictures that are not there yet; the rest comes in the next ones.</summary>
    public TimeSpan Budget { get; set; } = TimeSpan.FromMilliseconds(12);

    public float Scale
    {
        get => _wantedScale;
        set
        {
            if (_scale == 0) _scale = value;
            if (_wantedScale == value) return;
            _wantedScale = value;
            _scaleChanged = Stopwatch.GetTimestamp();
        }
    }

    /// <summary>Between two frames: the only time at which regions may become void.</summary>
    public void BeginFrame()
    {
        _frame++;
        _frameStart = Stopwatch.GetTimestamp();
        var settled = _wantedScale != _scale && Stopwatch.GetElapsedTime(_scaleChanged).TotalSeconds >= SettleSeconds;
        if (settled) _scale = _wantedScale;
        if (settled || _full) Reset();
        ForgetLarge(_frame - ForgetAfterFrames);
    }

    public uint TextureOf(int page)
    {
        if (page < 0) return _largeTextures[page];
        if (_pages.Count == 0) _pages.Add(new TexturePage(PageSize));
        return _pages[Math.Max(0, page - 1)].Texture;
    }

    public bool Find(Sprite sprite, float pixelsPerUnit, out ImageRegion region)
    {
        if (_scale == 0) Scale = 1;
        var scale = MathF.Min(ScaleSteps.For(pixelsPerUnit, _scale), LargestSide / MathF.Max(sprite.Size.X, sprite.Size.Y));
        var pixels = sprite.Pixels as SpritePixels ?? new SpritePixels();
        sprite.Pixels = pixels;
        if (pixels.Generation != Generation)
        {
            pixels.Sizes.Clear();
            pixels.Generation = Generation;
        }

        Made? other = null;
        foreach (var made in pixels.Sizes)
        {
            other = made;
            if (made.Scale != scale) continue;
            made.LastSeen = _frame;
            region = made.Region;
            return true;
        }

        if (Stopwatch.GetElapsedTime(_frameStart) > Budget)
        {
            // The size at hand will do for a frame.
            region = other?.Region ?? default;
            return other != null;
        }

        using var block = Rasterise(sprite, scale);
        region = Keep(sprite, pixels, scale, block);
        return true;
    }

    /// <summary>Makes pictures before they are seen, on all cores.</summary>
    public void WarmUp(IEnumerable<Sprite> sprites)
    {
        if (_scale == 0) Scale = 1;
        var wanted = new List<Sprite>();
        foreach (var sprite in sprites)
            if (sprite.Pixels is not SpritePixels pixels || pixels.Generation != Generation) wanted.Add(sprite);
        var scale = _scale;
        var blocks = new PixelBlock[wanted.Count];
        Parallel.For(0, blocks.Length, i => blocks[i] = Rasterise(wanted[i], scale));
        for (var i = 0; i < blocks.Length; i++)
        {
            var pixels = new SpritePixels { Generation = Generation };
            wanted[i].Pixels = pixels;
            Keep(wanted[i], pixels, scale, blocks[i]);
            blocks[i].Dispose();
        }
    }

    public float GlyphScale(float pixelsPerUnit)
    {
        if (_scale == 0) Scale = 1;
        return ScaleSteps.For(pixelsPerUnit, _scale);
    }

    public GlyphImage Glyph(FontFace face, ushort glyph, float pixels, float shift, float outline, bool slanted)
    {
        // Small letters are drawn at quarters of a pixel, so that they stand evenly; in large ones nobody sees it.
        var quarter = pixels < 40 ? (int)(shift * 4) : shift >= 0.5f ? 2 : 0;
        var key = new GlyphKey(face, glyph, (int)MathF.Round(pixels * 8), quarter, (int)MathF.Round(outline * 8), slanted);
        if (_glyphs.TryGetValue(key, out var known)) return known;
        return _glyphs[key] = Draw(face, glyph, pixels, quarter / 4f, outline, slanted);
    }

    private GlyphImage Draw(FontFace face, ushort glyph, float pixels, float shift, float outline, bool slanted)
    {
        using var font = new SKFont(face.Typeface, pixels, 1, slanted ? -0.2f : 0) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        using var path = font.GetGlyphPath(glyph);
        if (path == null || path.IsEmpty) return default;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        if (outline > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = outline * 2;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }

        var bounds = path.Bounds;
        var left = (int)MathF.Floor(bounds.Left + shift - outline);
        var top = (int)MathF.Floor(bounds.Top - outline);
        var width = (int)MathF.Ceiling(bounds.Right + shift + outline) - left;
        var height = (int)MathF.Ceiling(bounds.Bottom + outline) - top;
        using var block = PixelBlock.OfPath(path, paint, width, height, shift - left, -top);
        var region = Share(block, new Vector2(width, height));
        return new GlyphImage(region, new Rect(left, -top - height, width, height));
    }

    private static PixelBlock Rasterise(Sprite sprite, float scale)
    {
        var size = sprite.Size * scale;
        return PixelBlock.OfPicture(sprite.File, Math.Max(1, (int)MathF.Ceiling(size.X - 0.01f)), Math.Max(1, (int)MathF.Ceiling(size.Y - 0.01f)), scale);
    }

    private ImageRegion Keep(Sprite sprite, SpritePixels pixels, float scale, PixelBlock block)
    {
        var made = new Made { Scale = scale, LastSeen = _frame };
        if (Math.Max(block.Width, block.Height) > LargeSide) KeepLarge(sprite, made, block);
        else made.Region = Share(block, sprite.Size * scale);
        pixels.Sizes.Add(made);
        return made.Region;
    }

    private unsafe void KeepLarge(Sprite sprite, Made made, PixelBlock block)
    {
        made.OwnTexture = Rlgl.LoadTexture((void*)block.Pixels, block.FullWidth, block.FullHeight, PixelFormat.UncompressedR8G8B8A8, 1);
        TexturePage.Smooth(made.OwnTexture);
        var page = --_lastLarge;
        _largeTextures[page] = made.OwnTexture;
        _large.Add((sprite, made));
        made.Region = RegionOf(page, 0, 0, sprite.Size * made.Scale, new Vector2(block.FullWidth, block.FullHeight));
    }

    private ImageRegion Share(PixelBlock block, Vector2 size)
    {
        for (var i = 0; i <= _pages.Count; i++)
        {
            if (i == _pages.Count)
            {
                // Room is made before the next frame; this one still gets a page more.
                if (i >= MostPages) _full = true;
                _pages.Add(new TexturePage(PageSize));
            }

            if (_pages[i].TryAdd(block, out var x, out var y)) return RegionOf(i + 1, x, y, size, new Vector2(PageSize));
        }

        throw new InvalidOperationException("an image does not fit on an empty page");
    }

    /// <summary>Rows of a texture run downwards, so the lower left corner has the greater y.</summary>
    private static ImageRegion RegionOf(int page, int x, int y, Vector2 size, Vector2 texture) =>
        new(page, new Vector2(x + 1, y + 1 + size.Y) / texture, new Vector2(x + 1 + size.X, y + 1) / texture);

    private void Reset()
    {
        Generation++;
        _full = false;
        _glyphs.Clear();
        ForgetLarge(long.MaxValue);
        while (_pages.Count > MostPages)
        {
            Rlgl.UnloadTexture(_pages[^1].Texture);
            _pages.RemoveAt(_pages.Count - 1);
        }

        foreach (var page in _pages) page.Clear();
    }

    private void ForgetLarge(long seenBefore)
    {
        for (var i = _large.Count - 1; i >= 0; i--)
        {
            var (sprite, made) = _large[i];
            if (made.LastSeen >= seenBefore) continue;
            Rlgl.UnloadTexture(made.OwnTexture);
            _largeTextures.Remove(made.Region.Page);
            (sprite.Pixels as SpritePixels)?.Sizes.Remove(made);
            _large.RemoveAt(i);
        }
    }
}
