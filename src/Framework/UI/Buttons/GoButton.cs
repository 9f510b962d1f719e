using Varnok.Engine;

namespace Varnok;

/// <summary>The space bar, with which one plays, also presses the large button of a screen, so that the hand can stay where it is.</summary>
public class GoButton : Component
{
    /// <summary>Whoever is still playing must not press it by mistake.</summary>
    private const float Rest = 0.5f;

    private float _shown;

    protected override void OnEnable() => _shown = 0;

    protected override void OnFrame()
    {
        _shown += World.Time.Delta;
        if (_shown > Rest && World.Input.KeyPressed(Key.Space) && !World.UI.Focus.IsShown && IsFree()) GetComponent<Button>()?.Press();
    }

    private bool IsFree() => World.UI.Hit(Rect.OnScreen().Center)?.GetComponentInParent<Button>()?.Object == Object;
}
