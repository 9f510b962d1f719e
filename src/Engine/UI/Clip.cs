using System.Numerics;

namespace Varnok.Engine;

/// <summary>Hides what lies outside the object's rectangle, with round corners and a soft rim.</summary>
public sealed class Clip : Component, IDrawScope
{
    private bool _pushed;

    public float Radius { get; set; }

    /// <summary>Width of the rim in which things fade.</summary>
    public float Softness { get; set; }

    bool IDrawScope.Enter(DrawList list)
    {
        _pushed = false;
        if (!Enabled) return true;
        var place = Rect.World;
        if (!list.Sees(place, Rect.Rect)) return false;
        list.PushClip(place, Rect.Rect, Radius, Softness);
        return _pushed = true;
    }

    void IDrawScope.Leave(DrawList list)
    {
        if (_pushed) list.PopClip();
    }

    bool IDrawScope.LetsPointer(Vector2 screen) => !Enabled || Rect.Hit(screen, out _);
}
