using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>The game's window. A frame is <see cref="BeginFrame"/>, the world's step, <see cref="EndFrame"/>.</summary>
public sealed unsafe class RaylibWindow : IDisposable
{
    private const int NoWindowCode = 2;
    private static readonly TimeSpan LongestGap = TimeSpan.FromSeconds(0.1);

    private long _lastWhole = Stopwatch.GetTimestamp();

    private static ReadOnlySpan<byte> NoWindow => "Failed to initialize"u8;

    private RaylibWindow() => Renderer = new RaylibRenderer();

    public RaylibRenderer Renderer { get; }

    /// <summary>Size in pixels.</summary>
    public Vector2 Size => Renderer.Size;

    public bool ShouldClose => Raylib.WindowShouldClose();
    public bool IsFocused => Raylib.IsWindowFocused();

    /// <summary>Opens the window. Frames a second of 0 is as fast as it goes.</summary>
    public static RaylibWindow Open(string title, int width, int height, int framesPerSecond = 60, bool resizable = true)
    {
        NativeHeap.KeepSmall();
        // Opening takes the system a while; another core makes the first letters and pictures quick meanwhile.
        ThreadPool.QueueUserWorkItem(static _ => PixelBlock.Rehearse());
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&EndIfNoWindow);
        var flags = framesPerSecond > 0 ? ConfigFlags.VSyncHint : 0;
        if (resizable) flags |= ConfigFlags.ResizableWindow;
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetWindowMinSize(480, 270);
        // Escape is the game's own back key.
        Raylib.SetExitKey(KeyboardKey.Null);
        if (framesPerSecond > 0) Raylib.SetTargetFPS(framesPerSecond);
        return new RaylibWindow();
    }

    /// <summary>
    /// The window's library says that it cannot open a window, and then crashes for want of one. So what it says is the
    /// last moment at which the player can be told.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void EndIfNoWindow(int level, sbyte* text, sbyte* values)
    {
        if (MemoryMarshal.CreateReadOnlySpanFromNullTerminated((byte*)text).IndexOf(NoWindow) < 0) return;
        Console.Error.WriteLine("The window does not open: is there a display with OpenGL 3.3?");
        Environment.Exit(NoWindowCode);
    }

    /// <summary>Changes the window's size; the next frame has it.</summary>
    public void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    public void BeginFrame()
    {
        Raylib.BeginDrawing();
        Renderer.BeginFrame();
        Raylib.ClearBackground(new Raylib_cs.Color(0, 0, 0, 255));
    }

    public void Draw(DrawList list) => Renderer.Draw(list);

    /// <summary>
    /// Shows the frame and takes in the next events. A page that opens with many new pictures comes a moment later and whole:
    /// until then the last frame stays, and the game goes on.
    /// </summary>
    public void EndFrame()
    {
        if (!Renderer.HasGaps) _lastWhole = Stopwatch.GetTimestamp();
        else if (Stopwatch.GetElapsedTime(_lastWhole) < LongestGap)
        {
            Raylib.WaitTime(0.002);
            Raylib.PollInputEvents();
            return;
        }

        WorkLog.Begin();
        Raylib.EndDrawing();
        WorkLog.End("shows the frame");
    }

    /// <summary>Writes what was drawn so far in this frame as a PNG file; call it before <see cref="EndFrame"/>.</summary>
    public void SavePicture(string path) => SaveScreen(path);

    public void Dispose() => Raylib.CloseWindow();

    internal static void SaveScreen(string path)
    {
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        var pixels = Rlgl.ReadScreenPixels(width, height);
        try
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
            using var image = SKImage.FromPixels(info, (IntPtr)pixels, info.RowBytes);
            using var data = image.Encode(SKEncodedImageFormat.Png, 100);
            using var file = File.Create(path);
            data.SaveTo(file);
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }
}
