using Raylib_cs;

namespace Varnok.Engine;

/// <summary>
/// A texture shared by many images, packed in shelves. The first one is large: one texture for nearly everything lets a whole
/// screen be drawn in one go. Further ones come while somebody plays, and a large one would take a frame that he feels.
/// </summary>
internal sealed class TexturePage
{
    private const int Width = 2048;
    private const int FirstHeight = 4096;
    private const int FurtherHeight = 1024;

    /// <summary>Rows of the first one that pictures leave to letters: a text whose letters lie in several textures is drawn in pieces.</summary>
    private const int RowsForLetters = 512;

    private readonly int _height;
    private readonly int _forLetters;
    private readonly List<(int Y, int Height, int Used)> _shelves = [];
    private int _top;

    public TexturePage(bool isFirst)
    {
        (_height, _forLetters) = isFirst ? (FirstHeight, RowsForLetters) : (FurtherHeight, 0);
        Texture = Make(_height);
        Clear();
    }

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

    /// <summary>Finds room for an image.</summary>
    public bool TryPlace(int width, int height, bool isLetter, out int x, out int y)
    {
        var end = isLetter ? _height : _height - _forLetters;
        var best = -1;
        for (var i = 0; i < _shelves.Count; i++)
        {
            var shelf = _shelves[i];
            if (shelf.Y + shelf.Height > end || shelf.Height < height || shelf.Used + width > Width || shelf.Height > (height * 5 / 4) + 4) continue;
            if (best < 0 || shelf.Height < _shelves[best].Height) best = i;
        }

        if (best < 0)
        {
            var tall = (height + 3) & ~3;
            if (_top + tall > end || width > Width)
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

    public static void Smooth(uint texture)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }

    private static unsafe uint Make(int height)
    {
        var texture = Rlgl.LoadTexture(null, Width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Smooth(texture);
        return texture;
    }
}
