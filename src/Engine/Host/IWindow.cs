namespace Varnok.Engine;

public readonly record struct ScreenResolution(int Width, int Height)
{
    public override string ToString() => $"{Width} x {Height}";
}

public enum CursorMode
{
    Free,

    /// <summary>Kept inside the window.</summary>
    Confined,

    /// <summary>Hidden and held in place; only its movement counts.</summary>
    Locked,
}

/// <summary>What the game may ask of its window.</summary>
public interface IWindow
{
    /// <summary>Sizes that fit this screen, from small to large.</summary>
    IReadOnlyList<ScreenResolution> Resolutions { get; }

    ScreenResolution Resolution { get; }

    bool IsFullScreen { get; }

    /// <summary>Names of the levels of quality, from the most sparing on.</summary>
    IReadOnlyList<string> QualityLevels { get; }

    /// <summary>Position of the present level.</summary>
    int Quality { get; set; }

    /// <summary>The most frames a second.</summary>
    int FrameRate { get; set; }

    /// <summary>Goes on while another window has the keyboard.</summary>
    bool RunsInBackground { get; set; }

    CursorMode Cursor { get; set; }

    bool IsCursorVisible { get; set; }

    void SetResolution(int width, int height, bool fullScreen);

    /// <summary>Writes what the frame shows as a PNG file; ask at the end of the frame, when it is drawn.</summary>
    void SavePicture(string path);

    /// <summary>Ends the game after this frame.</summary>
    void Close();
}
