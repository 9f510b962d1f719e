using Varnok.Engine;

namespace Varnok;

/// <summary>The keys with which one plays also press the large button of a screen, so that the hand can stay where it is.</summary>
public class GoButton : Component
{
    /// <summary>Whoever is still playing must not press it by mistake.</summary>
    public float rest = 0.5f;

    public Key[] keys = [Key.Space];

    private float _shown;

    protected override void OnEnable() => _shown = 0;

    protected override void OnFrame()
    {
        _shown += World.Time.Delta;
        if (_shown > rest && !World.UI.Focus.IsShown && Array.Exists(keys, World.Input.KeyPressed) && IsFree()) GetComponent<Button>()?.Press();
    }

    private bool IsFree() => World.UI.Hit(Rect.OnScreen().Center)?.GetComponentInParent<Button>()?.Object == Object;
}
