using System.Collections;
using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Saves pictures of the running game beside the player's files: a key or a touch of five fingers takes one.</summary>
public class ScreenshotMaker : StaticBehaviour
{
    public Key keyCode = Key.F3;
    public int touchesCount = 5;

    private string _path = "";

    public override StaticType StaticType => StaticType.ScreenshotMaker;

    private bool IsWanted => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS()
        ? World.Input.Touches.Count == touchesCount && World.Input.Touches.Any(static touch => touch.Phase == TouchPhase.Began)
        : World.Input.KeyPressed(keyCode);

    protected override void OnStart() => _path = Path.GetFullPath(Path.Combine(World.Device.DataFolder, "..", "Screenshots"));

    protected override void OnFrame()
    {
        if (IsWanted) StartRoutine(Capture());
    }

    private IEnumerator Capture()
    {
        yield return EndOfFrame.Wait;
        var file = Path.Combine(_path, string.Create(CultureInfo.InvariantCulture, $"Screen_{ExtensionMethods.CurrentTime()}.png"));
        try
        {
            Directory.CreateDirectory(_path);
            World.Window.SavePicture(file);
            Log.Info($"Screenshot saved: {file}", this);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"No screenshot: {fault.Message}", this);
        }
    }
}
