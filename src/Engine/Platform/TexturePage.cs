using Raylib_cs;

namespace Varnok.Engine;

/// <summary>A texture shared by many small images, packed in shelves.</summary>
internal sealed class TexturePage
{
    private readonly List<(int Y, int Height, int Used)> _shelves = [];
    private int _top;

    public unsafe TexturePage(int size)
    {
        Size = size;
        Texture = Rlgl.LoadTexture(null, size, size, PixelFormat.UncompressedR8G8B8A8, 1);
        Smooth(Texture);
        Clear();
    }

    public int Size { get; }
    public uint Texture { get; }

    /// <summary>Forgets all images but the white spot in the corner, which plain quads use.</summary>
    public unsafe void Clear()
    {
        _shelves.Clear();
        _shelves.Add((0, 8, 8));
        _top = 8;
        var white = stackalloc uint[16];
        new Span<uint>(white, 16).Fill(uint.MaxValue);
        Rlgl.UpdateTexture(Texture, 0, 0, 4, 4, PixelFormat.UncompressedR8G8B8A8, white);
    }

    public bool TryAdd(PixelBlock block, out int x, out int y)
    {
        if (!TryPlace(block.FullWidth, block.FullHeight, out x, out y)) return false;
        Upload(Texture, block, x, y);
        return true;
    }

    public static unsafe void Upload(uint texture, PixelBlock block, int x, int y) =>
        Rlgl.UpdateTexture(texture, x, y, block.FullWidth, block.FullHeight, PixelFormat.UncompressedR8G8B8A8, (void*)block.Pixels);

    public static void Smooth(uint texture)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }

    private bool TryPlace(int width, int height, out int x, out int y)
    {
        var best = -1;
        for (var i = 0; i < _shelves.Count; i++)
        {
            var shelf = _shelves[i];
            if (shelf.Height < height || shelf.Used + width > Size || shelf.Height > (height * 5 / 4) + 4) continue;
            if (best < 0 || shelf.Height < _shelves[best].Height) best = i;
        }

        if (best < 0)
        {
            var tall = (height + 3) & ~3;
            if (_top + tall > Size || width > Size)
            {
                x = y = 0;
                return false;
            }

            best = _shelves.Count;
            _shelves.Add((_top, tall, 0));
            _top += tall;
        }

        (y, var shelfHeight, x) = _shelves[best];
        _shelves[best] = (y, shelfHeight, x + width);
        return true;
    }
}
