using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Fits the interface into the part of the screen that nothing covers, in landscape and in portrait. No game uses it.</summary>
public class CanvasMonoHelper : UIBase
{
    public Canvas? canvasScaler;
    public Vector2 referenceResolution = new(1080, 1920);

    /// <summary>How far the interface reaches beyond the free part, where something covers the screen.</summary>
    public Vector2 coefficients = new(1.5f, 1.35f);

    /// <summary>Gets the same rectangle, to look at it.</summary>
    public RectTransform? debugTransform;

    private Vector2 _lastResolution;

    public Vector2 ReferenceResolution => referenceResolution;

    public bool Horizontal => Screen.X > Screen.Y;

    public float ScaleFactor => Horizontal ? Screen.Y / referenceResolution.Y : Screen.X / referenceResolution.X;

    private Vector2 Screen => World.UI.Screen.Size;

    /// <summary>Turns the reference resolution the way the screen stands.</summary>
    public void CheckRes()
    {
        if (Horizontal != referenceResolution.X > referenceResolution.Y) SwitchRef();
    }

    public void SwitchRef() => referenceResolution = new Vector2(referenceResolution.Y, referenceResolution.X);

    public void ApplySafeArea()
    {
        if (canvasScaler == null) return;
        var safe = World.UI.Screen.SafeArea;
        canvasScaler.ScaleFactor = ScaleFactor;
        var scaled = safe.Size / canvasScaler.ScaleFactor;
        var size = scaled * new Vector2(
            safe.Width == Screen.X ? 1 : coefficients.X,
            safe.Height == Screen.Y ? 1 : coefficients.Y);
        var position = safe.Min + ((scaled - size) * 0.5f);
        Place(debugTransform, position, size);
        Place(Rect, position, size);
        if (canvasScaler.Scaling != CanvasScaling.Pixels) return;
        canvasScaler.ScaleFactor = (Horizontal ? size.Y / referenceResolution.Y : size.X / referenceResolution.X) * ScaleFactor;
    }

    protected override void OnStart() => Fit();

    protected override void OnFrame()
    {
        if (canvasScaler != null && Screen.X != _lastResolution.X) Fit();
    }

    private static void Place(RectTransform? rect, Vector2 position, Vector2 size)
    {
        if (rect == null) return;
        rect.SizeDelta = size;
        rect.AnchoredPosition = position;
    }

    private void Fit()
    {
        CheckRes();
        ApplySafeArea();
        _lastResolution = Screen;
    }
}
