namespace Varnok.Engine;

/// <summary>Keeps its rectangle, which lies directly below a root canvas, off notches and system bars.</summary>
public sealed class SafeArea : Component
{
    protected internal override void OnCreate() => Fit();

    protected internal override void OnFrame() => Fit();

    private void Fit()
    {
        var scale = Object.GetComponentInParent<Canvas>()?.ScaleFactor ?? 1;
        var margins = World.UI.Screen.SafeMargins / scale;
        Rect.Stretch(margins.X, margins.Y, margins.Z, margins.W);
    }
}
