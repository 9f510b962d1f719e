using Raylib_cs;

namespace Varnok.Engine;

/// <summary>How far the sun's light reaches, seen from the sun: a texture of depths.</summary>
internal sealed unsafe class ShadowMap
{
    private const uint CompareMode = 0x884C;
    private const int CompareToTexture = 0x884E;

    private readonly uint _frame;

    public ShadowMap(int size)
    {
        Size = size;
        Texture = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.EnableTexture(Texture);
        // The card then answers how much of a place is lit, smoothly between the pixels.
        GraphicsCard.SetTexture(CompareMode, CompareToTexture);
        Rlgl.DisableTexture();
        _frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_frame, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public int Size { get; }
    public uint Texture { get; }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
    }

    public static void End(System.Numerics.Vector2 size)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(_frame);
        Rlgl.UnloadTexture(Texture);
    }
}
