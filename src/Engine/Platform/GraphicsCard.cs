using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>Asks the graphics driver for the card's name, which the window's library keeps to itself.</summary>
internal static unsafe class GraphicsCard
{
    private const uint RendererName = 0x1F01;

    private static readonly string[] Libraries = ["libGL.so.1", "opengl32.dll", "/System/Library/Frameworks/OpenGL.framework/OpenGL"];

    /// <summary>Works on the thread that draws, once the window is open.</summary>
    public static string ReadName()
    {
        foreach (var library in Libraries)
        {
            if (!NativeLibrary.TryLoad(library, out var driver) || !NativeLibrary.TryGetExport(driver, "glGetString", out var getString)) continue;
            return Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, IntPtr>)getString)(RendererName)) ?? "";
        }

        return "";
    }
}
