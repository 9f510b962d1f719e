using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>All textures that images lie in: a few shared pages, and one for each very large picture.</summary>
internal sealed class TexturePages
{
    private const int LargeSide = 900;
    private const int MostPages = 4;

    private readonly List<TexturePage> _pages = [];
    private readonly Dictionary<int, uint> _large = [];
    private int _lastLarge;

    /// <summary>
    /// True when some further pages were not enough, and what nobody sees any more should go. The first fills within minutes of
    /// play; to clean up takes a frame that one feels.
    /// </summary>
    public bool IsCrowded => _pages.Count > MostPages;

    public uint TextureOf(int page)
    {
        if (page < 0) return _large[page];
        if (_pages.Count == 0) _pages.Add(new TexturePage(isFirst: true));
        return _pages[Math.Max(0, page - 1)].Texture;
    }

    /// <summary>Takes in a letter; its size may end within its last pixel.</summary>
    public ImageRegion Add(PixelBlock block, Vector2 size)
    {
        var region = Place(block, size, isLetter: true);
        Fill(region, block, 0, block.FullHeight);
        return region;
    }

    /// <summary>Makes room for an image, whose rows then follow.</summary>
    public ImageRegion Place(PixelBlock block, Vector2 size, bool isLetter = false)
    {
        if (Math.Max(block.Width, block.Height) > LargeSide) return PlaceLarge(block, size);
        for (var i = 0; ; i++)
        {
            if (i == _pages.Count) _pages.Add(new TexturePage(isFirst: i == 0));
            if (_pages[i].TryPlace(block.FullWidth, block.FullHeight, isLetter, out var x, out var y)) return RegionOf(i + 1, x, y, size);
        }
    }

    /// <summary>Copies some rows of an image into its place.</summary>
    public unsafe void Fill(ImageRegion region, PixelBlock block, int firstRow, int rows)
    {
        var (x, y) = ((int)region.Min.X - 1, (int)region.Max.Y - 1);
        var pixels = (uint*)block.Pixels + (firstRow * block.FullWidth);
        Rlgl.UpdateTexture(TextureOf(region.Page), x, y + firstRow, block.FullWidth, rows, PixelFormat.UncompressedR8G8B8A8, pixels);
    }

    /// <summary>Gives back the texture of a large picture; harmless for the others.</summary>
    public void Remove(ImageRegion region)
    {
        if (_large.Remove(region.Page, out var texture)) Rlgl.UnloadTexture(texture);
    }

    /// <summary>Empties the shared pages.</summary>
    public void Clear()
    {
        while (_pages.Count > 1)
        {
            Rlgl.UnloadTexture(_pages[^1].Texture);
            _pages.RemoveAt(_pages.Count - 1);
        }

        foreach (var page in _pages) page.Clear();
    }

    private unsafe ImageRegion PlaceLarge(PixelBlock block, Vector2 size)
    {
        var texture = Rlgl.LoadTexture(null, block.FullWidth, block.FullHeight, PixelFormat.UncompressedR8G8B8A8, 1);
        TexturePage.Smooth(texture);
        _large[--_lastLarge] = texture;
        return RegionOf(_lastLarge, 0, 0, size);
    }

    /// <summary>Rows of a texture run downwards, so the lower left corner has the greater y.</summary>
    private static ImageRegion RegionOf(int page, int x, int y, Vector2 size) =>
        new(page, new Vector2(x + 1, y + 1 + size.Y), new Vector2(x + 1 + size.X, y + 1));
}
