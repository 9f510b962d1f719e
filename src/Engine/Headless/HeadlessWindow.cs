/*
 * Keeps window settings as plain values for code that runs without a real window, while the size
 * lives in the world's renderer, so a change made here is read back from there.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>Answers for a window where there is none.</summary>
public sealed class HeadlessWindow(World world) : IWindow
{
    public IReadOnlyList<ScreenResolution> Resolutions { get; } = [new(1280, 720), new(1920, 1080)];
    public ScreenResolution Resolution => new((int)world.Renderer.Size.X, (int)world.Renderer.Size.Y);
    public bool IsFullScreen { get; private set; }
    public IReadOnlyList<string> QualityLevels { get; } = ["Low", "Medium", "High"];
    /// <summary>
    /// An index into QualityLevels, so 2 is "High"; the setter does not check the range.
    /// </summary>
    public int Quality { get; set; } = 2;
    public int FrameRate { get; set; } = 60;
    public bool RunsInBackground { get; set; } = true;
    public CursorMode Cursor { get; set; }
    public bool IsCursorVisible { get; set; } = true;
    public bool IsClosed { get; private set; }

    /// <summary>Files that pictures were wanted in; there is nothing to put into them.</summary>
    public List<string> Pictures { get; } = [];

    public void SetResolution(int width, int height, bool fullScreen)
    {
        IsFullScreen = fullScreen;
        // Only a CountingRenderer takes the new size; with another renderer Resolution stays as it
        // was, though IsFullScreen has changed. Sizes outside Resolutions are accepted too.
        if (world.Renderer is CountingRenderer renderer) renderer.Size = new Vector2(width, height);
    }

    public void SavePicture(string path) => Pictures.Add(path);

    public void Close() => IsClosed = true;
}
