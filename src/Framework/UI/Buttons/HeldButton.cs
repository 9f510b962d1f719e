using Varnok.Engine;

namespace Varnok;

/// <summary>A button that is held presses itself again and again: for arrows that lead through a long list.</summary>
public class HeldButton : Component
{
    private const float Wait = 0.45f;
    private const float Pace = 0.14f;

    private Button? _button;
    private float _held;

    protected override void OnStart() => _button = GetComponent<Button>();

    protected override void OnEnable() => _held = 0;

    protected override void OnFrame()
    {
        if (World.Input.PointerPressed(0)) _button?.IsSpent = false;
        if (!World.Input.PointerHeld(0) || World.UI.Hit(World.Input.PointerPosition)?.GetComponentInParent<Button>()?.Object != Object)
        {
            _held = 0;
            return;
        }

        _held += World.Time.Delta;
        if (_held < Wait) return;
        _held -= Pace;
        _button?.Press();
        _button?.IsSpent = true;
    }
}
