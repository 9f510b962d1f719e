using Varnok.Engine;

namespace Varnok;

/// <summary>Steers the unit on its own object by the way of a finger.</summary>
public class InputMono : Component
{
    private bool controls;
    private PController? pController;

    protected override void OnFrame()
    {
        if (World.Input.Touches is not [var touch, ..]) return;
        if (touch.Phase != TouchPhase.Held) controls = true;
        if (controls) (pController ??= GetComponent<PController>())?.SetAxis(touch.Delta.X, touch.Delta.Y);
    }
}
