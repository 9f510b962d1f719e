using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>A texture that holds numbers and not a picture: nothing is mixed between its pixels.</summary>
internal static unsafe class DataTexture
{
    public static uint Make(int width, int height, PixelFormat format)
    {
        var texture = Rlgl.LoadTexture(null, width, height, format, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
        return texture;
    }
}

/// <summary>All poses of a frame in one texture, three pixels a bone.</summary>
internal sealed unsafe class StagePoses
{
    internal const int Width = 1024;
    private const int LeastHeight = 16;

    /// <summary>Several in turn, so that none is written while the card still reads it.</summary>
    private readonly uint[] _textures = new uint[3];
    private readonly int[] _heights = new int[3];
    private int _next;

    public uint Texture => _textures[_next];

    public void Upload(ReadOnlySpan<Vector4> rows)
    {
        _next = (_next + 1) % _textures.Length;
        var full = rows.Length / Width;
        if (full + 1 > _heights[_next])
        {
            if (_textures[_next] != 0) Rlgl.UnloadTexture(_textures[_next]);
            // It rarely grows, and stays a power of two: some drivers translate their programs anew for any other height.
            _heights[_next] = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(LeastHeight, full + 1));
            _textures[_next] = DataTexture.Make(Width, _heights[_next], PixelFormat.UncompressedR32G32B32A32);
        }

        fixed (Vector4* data = rows)
        {
            if (full > 0) Rlgl.UpdateTexture(Texture, 0, 0, Width, full, PixelFormat.UncompressedR32G32B32A32, data);
            if (rows.Length % Width > 0) Rlgl.UpdateTexture(Texture, 0, full, rows.Length % Width, 1, PixelFormat.UncompressedR32G32B32A32, data + (full * Width));
        }
    }
}
