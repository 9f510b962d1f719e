using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>The key that shoots also presses the large button of a screen, so that the hand can stay where it is.</summary>
public class GoButton : Component
{
    /// <summary>Whoever is still shooting must not press it by mistake.</summary>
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
