using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>Calls of the graphics driver that the window's library keeps to itself. They work on the thread that draws, once the window is open.</summary>
internal static unsafe class GraphicsCard
{
    private const uint RendererName = 0x1F01;
    private const uint Texture2D = 0x0DE1;

    private static readonly string[] Libraries = ["libGL.so.1", "opengl32.dll", "/System/Library/Frameworks/OpenGL.framework/OpenGL"];

    private static readonly string[] SoftwareNames = ["llvmpipe", "softpipe", "swiftshader", "software", "basic render"];

    private static readonly IntPtr Driver = Open();
    private static readonly delegate* unmanaged<uint, uint, int, void> TextureParameter = (delegate* unmanaged<uint, uint, int, void>)Find("glTexParameteri");

    public static string ReadName() => Find("glGetString") is not 0 and var call ? Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, IntPtr>)call)(RendererName)) ?? "" : "";

    /// <summary>True where the processor draws in place of a card: every pixel then costs time.</summary>
    public static bool IsSoftware
    {
        get
        {
            var name = ReadName();
            return Array.Exists(SoftwareNames, part => name.Contains(part, StringComparison.OrdinalIgnoreCase));
        }
    }

    /// <summary>Sets a value of the texture that is in use.</summary>
    public static void SetTexture(uint name, int value)
    {
        if (TextureParameter != null) TextureParameter(Texture2D, name, value);
    }

    private static IntPtr Open()
    {
        foreach (var library in Libraries)
            if (NativeLibrary.TryLoad(library, out var driver)) return driver;
        return 0;
    }

    /// <summary>A call by its name, or 0. Windows hands out the newer ones only through a call of its own.</summary>
    public static IntPtr Find(string name)
    {
        if (Driver == 0) return 0;
        if (NativeLibrary.TryGetExport(Driver, name, out var call)) return call;
        if (!NativeLibrary.TryGetExport(Driver, "wglGetProcAddress", out var ask)) return 0;
        var text = Marshal.StringToCoTaskMemUTF8(name);
        var found = ((delegate* unmanaged<IntPtr, IntPtr>)ask)(text);
        Marshal.FreeCoTaskMem(text);
        return found;
    }
}
