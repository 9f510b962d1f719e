using System.Numerics;

namespace Varnok.Engine;

/// <summary>Makes everything below fainter, deaf to the pointer, or not to be used. Nested values multiply.</summary>
public sealed class CanvasGroup : Component, IDrawScope
{
    private bool _interactable = true;
    private bool _pushed;

    public float Alpha { get; set; } = 1;

    /// <summary>Off: the pointer goes through to what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Off: buttons and other widgets below look and act disabled.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value) return;
            _interactable = value;
            World.UI.Changed();
        }
    }

    bool IDrawScope.Enter(DrawList list)
    {
        _pushed = false;
        if (!Enabled || Alpha >= 1) return true;
        if (Alpha <= 0) return false;
        list.PushAlpha(Alpha);
        return _pushed = true;
    }

    void IDrawScope.Leave(DrawList list)
    {
        if (_pushed) list.PopAlpha();
    }

    bool IDrawScope.LetsPointer(Vector2 screen) => !Enabled || (BlocksPointer && Alpha > 0);
}
