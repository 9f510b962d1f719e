using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>
/// Hears every press of a mouse button from the X server, on a connection of its own. The window's library only tells
/// which buttons are down when a frame begins, so it misses a click that is shorter than a frame.
/// </summary>
internal sealed unsafe partial class X11Clicks
{
    private const string X11 = "libX11.so.6";
    private const string Xi = "libXi.so.6";
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllMasterDevices = 1;

    private readonly IntPtr _display;
    private readonly int _extension;

    private X11Clicks(IntPtr display, int extension)
    {
        _display = display;
        _extension = extension;
    }

    /// <summary>Starts to listen, or gives null where there is no X server that tells.</summary>
    public static X11Clicks? Open()
    {
        if (!OperatingSystem.IsLinux()) return null;
        try
        {
            var display = XOpenDisplay(null);
            if (display == 0) return null;
            // From version 2.1 on, presses are also told while the window has the pointer to itself.
            int major = 2, minor = 1;
            if (XQueryExtension(display, "XInputExtension", out var extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0) return null;
            var bits = 1u << RawButtonPress;
            var mask = new EventMask { Device = AllMasterDevices, Length = sizeof(uint), Bits = &bits };
            _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            _ = XFlush(display);
            return new X11Clicks(display, extension);
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Adds the presses since the last call: left, right, middle.</summary>
    public void Count(Span<int> presses)
    {
        while (XPending(_display) > 0)
        {
            Event happening;
            _ = XNextEvent(_display, &happening);
            if (happening.Type != GenericEvent || happening.Extension != _extension || XGetEventData(_display, &happening) == 0) continue;
            var button = ((RawEvent*)happening.Data)->Button;
            XFreeEventData(_display, &happening);
            if (button is >= 1 and <= 3) presses[button switch { 1 => 0, 3 => 1, _ => 2 }]++;
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public uint* Bits;
    }

    /// <summary>The parts that are used of the X server's general event, in its full length.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(48)] public void* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct RawEvent
    {
        [FieldOffset(56)] public int Button;
    }

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial IntPtr XOpenDisplay(string? name);

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(IntPtr display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport(X11)]
    private static partial nuint XDefaultRootWindow(IntPtr display);

    [LibraryImport(X11)]
    private static partial int XFlush(IntPtr display);

    [LibraryImport(X11)]
    private static partial int XPending(IntPtr display);

    [LibraryImport(X11)]
    private static partial int XNextEvent(IntPtr display, Event* happening);

    [LibraryImport(X11)]
    private static partial int XGetEventData(IntPtr display, Event* happening);

    [LibraryImport(X11)]
    private static partial void XFreeEventData(IntPtr display, Event* happening);

    [LibraryImport(Xi)]
    private static partial int XIQueryVersion(IntPtr display, ref int major, ref int minor);

    [LibraryImport(Xi)]
    private static partial int XISelectEvents(IntPtr display, nuint window, EventMask* masks, int count);
}
