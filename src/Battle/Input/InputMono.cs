using Varnok.Engine;

namespace Varnok;

/// <summary>Steers the unit on its own object by the way of a finger. No game uses it.</summary>
public class InputMono : Component
{
    private bool _controls;
    private PController? _pController;

    protected override void OnFrame()
    {
        if (World.Input.Touches is not [var touch, ..]) return;
        if (touch.Phase != TouchPhase.Held) _controls = true;
        if (_controls) (_pController ??= GetComponent<PController>())?.SetAxis(touch.Delta.X, touch.Delta.Y);
    }
}
