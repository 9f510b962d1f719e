/*
 * Draws a frame into a framebuffer with several samples a pixel, then copies it into the window,
 * which merges the samples into smooth edges. Begin tests the driver's functions, has Make rebuild
 * the buffers when the size has changed, and binds the framebuffer; End copies the colours and
 * binds the window again. Call End only after a Begin that returned true: otherwise the picture is
 * in the window already.
 */
using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>A picture with several samples a pixel, which makes edges smooth. Without the driver's help it does nothing.</summary>
internal sealed unsafe class SmoothFrame
{
    private const uint Buffer = 0x8D41;
    private const uint ColorFormat = 0x8058;
    private const uint DepthFormat = 0x81A6;
    private const uint Frame = 0x8D40;
    private const uint ReadFrame = 0x8CA8;
    private const uint DrawFrame = 0x8CA9;
    private const uint ColorPlace = 0x8CE0;
    private const uint DepthPlace = 0x8D00;
    private const uint ColorBit = 0x4000;
    private const uint Nearest = 0x2600;
    private const int Samples = 4;

    /// <summary>
    /// The seven functions are looked up by name at run time, and Begin tests each for null before
    /// any of them is called.
    /// </summary>
    private readonly delegate* unmanaged<int, uint*, void> _makeBuffers = (delegate* unmanaged<int, uint*, void>)GraphicsCard.Find("glGenRenderbuffers");
    private readonly delegate* unmanaged<int, uint*, void> _endBuffers = (delegate* unmanaged<int, uint*, void>)GraphicsCard.Find("glDeleteRenderbuffers");
    private readonly delegate* unmanaged<uint, uint, void> _useBuffer = (delegate* unmanaged<uint, uint, void>)GraphicsCard.Find("glBindRenderbuffer");
    private readonly delegate* unmanaged<uint, int, uint, int, int, void> _fill = (delegate* unmanaged<uint, int, uint, int, int, void>)GraphicsCard.Find("glRenderbufferStorageMultisample");
    private readonly delegate* unmanaged<uint, uint, uint, uint, void> _attach = (delegate* unmanaged<uint, uint, uint, uint, void>)GraphicsCard.Find("glFramebufferRenderbuffer");
    private readonly delegate* unmanaged<uint, uint, void> _useFrame = (delegate* unmanaged<uint, uint, void>)GraphicsCard.Find("glBindFramebuffer");
    private readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> _copy = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)GraphicsCard.Find("glBlitFramebuffer");

    private readonly uint[] _buffers = new uint[2];
    private uint _frame;
    private Vector2 _size;
    /// <summary>
    /// Once Make finds the framebuffer incomplete this stays false, and each later Begin returns
    /// false without another try, even at a new size.
    /// </summary>
    private bool _works = true;

    /// <summary>Lets what follows be drawn here; false if it goes straight to the window.</summary>
    public bool Begin(Vector2 size)
    {
        if (!_works || _makeBuffers == null || _fill == null || _attach == null || _copy == null || _useFrame == null || _useBuffer == null || _endBuffers == null) return false;
        if (_size != size) Make(size);
        if (!_works) return false;
        _useFrame(Frame, _frame);
        return true;
    }

    /// <summary>Brings the picture into the window.</summary>
    public void End()
    {
        var (width, height) = ((int)_size.X, (int)_size.Y);
        _useFrame(ReadFrame, _frame);
        _useFrame(DrawFrame, 0);
        // Both rectangles have the same size, since a copy out of a buffer with several samples
        // cannot stretch. Only colour goes over, not depth.
        _copy(0, 0, width, height, 0, 0, width, height, ColorBit, Nearest);
        _useFrame(Frame, 0);
    }

    private void Make(Vector2 size)
    {
        _size = size;
        if (_frame == 0) _frame = Rlgl.LoadFramebuffer();
        fixed (uint* buffers = _buffers)
        {
            // The framebuffer is kept from size to size and only its two buffers are replaced. On
            // the first call both names are 0, which the delete call ignores.
            _endBuffers(2, buffers);
            _makeBuffers(2, buffers);
        }

        _useFrame(Frame, _frame);
        // Colour and depth must have the same number of samples, or the framebuffer is not
        // complete.
        foreach (var (buffer, format, place) in (ReadOnlySpan<(uint, uint, uint)>)[(_buffers[0], ColorFormat, ColorPlace), (_buffers[1], DepthFormat, DepthPlace)])
        {
            _useBuffer(Buffer, buffer);
            _fill(Buffer, Samples, format, (int)size.X, (int)size.Y);
            _attach(Frame, place, Buffer, buffer);
        }

        _works = Rlgl.FramebufferComplete(_frame);
        _useFrame(Frame, 0);
    }
}
