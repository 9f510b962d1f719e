using Raylib_cs;

namespace Varnok.Engine;

/// <summary>The settings of the window on the player's screen.</summary>
internal sealed class DesktopWindow : IWindow
{
    private static readonly ScreenResolution[] Usual =
        [new(1024, 576), new(1280, 720), new(1366, 768), new(1600, 900), new(1920, 1080), new(2560, 1440), new(3840, 2160)];

    private readonly int _fullRate;
    private int _quality = 2;
    private CursorMode _cursor;
    private bool _isCursorVisible = true;

    public DesktopWindow()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var screen = new ScreenResolution(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Resolutions = [.. Usual.Where(size => size.Width <= screen.Width && size.Height <= screen.Height).Append(screen).Distinct()];
        _fullRate = Math.Max(Raylib.GetMonitorRefreshRate(monitor), 60);
        FrameRate = _fullRate;
    }

    public IReadOnlyList<ScreenResolution> Resolutions { get; }
    public ScreenResolution Resolution => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    public bool IsFullScreen => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
    public IReadOnlyList<string> QualityLevels { get; } = ["Low", "Medium", "High"];
    public bool IsClosed { get; private set; }

    /// <summary>Drawing costs the same on every level; the lower ones draw less often and spare the battery.</summary>
    public int Quality
    {
        get => _quality;
        set
        {
            _quality = Math.Clamp(value, 0, QualityLevels.Count - 1);
            FrameRate = _quality switch { 0 => 30, 1 => 60, _ => _fullRate };
        }
    }

    public int FrameRate
    {
        get;
        set
        {
            field = value;
            Raylib.SetTargetFPS(value);
        }
    } = 60;

    public bool RunsInBackground { get; set; } = true;

    public CursorMode Cursor
    {
        get => _cursor;
        set
        {
            if (_cursor == value) return;
            _cursor = value;
            if (value == CursorMode.Locked) Raylib.DisableCursor();
            else Raylib.EnableCursor();
            IsCursorVisible = value != CursorMode.Locked;
        }
    }

    public bool IsCursorVisible
    {
        get => _isCursorVisible;
        set
        {
            _isCursorVisible = value;
            // A locked cursor is hidden anyway, and either call would let go of it.
            if (_cursor == CursorMode.Locked) return;
            if (value) Raylib.ShowCursor();
            else Raylib.HideCursor();
        }
    }

    public void SetResolution(int width, int height, bool fullScreen)
    {
        if (fullScreen != IsFullScreen) Raylib.ToggleBorderlessWindowed();
        if (!fullScreen) Raylib.SetWindowSize(width, height);
    }

    public void SavePicture(string path) => RaylibWindow.SaveScreen(path);

    public void Close() => IsClosed = true;

    /// <summary>Waits a moment without a frame, but hears the system.</summary>
    public static void Rest()
    {
        Raylib.WaitTime(0.05);
        Raylib.PollInputEvents();
    }

    /// <summary>Brings a confined cursor back; the system has no such mode of its own.</summary>
    public void KeepCursor()
    {
        if (_cursor != CursorMode.Confined || !Raylib.IsWindowFocused()) return;
        // Outside nothing is heard of it, so it comes back to where it was last.
        if (Raylib.IsCursorOnScreen()) return;
        var at = Raylib.GetMousePosition();
        Raylib.SetMousePosition((int)at.X, (int)at.Y);
    }
}
