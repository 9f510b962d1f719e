using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>
/// Tells the C library to give memory back. By itself it keeps a heap for every thread that ever drew a picture, and the
/// holes that large pictures leave.
/// </summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int OwnPagesFrom = -3;
    private const int Heaps = -8;
    private const int Large = 256 * 1024;

    /// <summary>More than a frame needs for its while. With less the heap shrinks and grows in each of them.</summary>
    private const int Spare = 16 * 1024 * 1024;

    /// <summary>Helps only what is allocated later, so it comes first. Other C libraries than that of Linux desktops do without.</summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var address)) return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(Heaps, 2);
        set(OwnPagesFrom, Large);
        set(TrimThreshold, Spare);
    }
}
