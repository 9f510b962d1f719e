using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Lets an object go softly when it is hidden. The object itself is gone at once; only how it looked last shrinks a little
/// and fades, in its old place among the others, and takes no pointer. Nothing stays when something above it is hidden
/// or when it is destroyed.
/// </summary>
public sealed class SoftLeave : Component, IDrawScope
{
    private const float Seconds = 0.15f;
    private const float Shrinking = 0.07f;

    private DrawList? _list;
    private int _frame;
    private int _first;
    private int _end;
    private Afterimage? _last;
    private ValueTween<float>? _fade;
    private float _gone;

    /// <summary>Set it when the object is about to go: what lies behind takes the pointer already.</summary>
    public bool IsGoing { get; set; }

    internal bool IsLeaving => _last != null;

    protected internal override void OnEnable()
    {
        IsGoing = false;
        Forget();
    }

    protected internal override void OnDisable()
    {
        if (Object.ActiveSelf || IsDestroyed || _list == null || _list.Frame != _frame || _end <= _first) return;
        _last = _list.Keep(_first, _end);
        _gone = 0;
        _fade = World.Tweens.To(() => _gone, gone => _gone = gone, 1, Seconds);
        _fade.Completed = Forget;
        World.UI.Changed();
    }

    bool IDrawScope.Enter(DrawList list)
    {
        if (!Object.ActiveInHierarchy)
        {
            var middle = Transform.Position;
            if (_last != null) list.Draw(_last, new Vector2(middle.X, middle.Y), 1 - (Shrinking * _gone), 1 - _gone);
            return false;
        }

        // A canvas of an own order below this object is drawn later, within the same scope again; only the first counts.
        if (_list == list && _frame == list.Frame) return true;
        (_list, _frame, _first, _end) = (list, list.Frame, list.QuadCount, -1);
        return true;
    }

    void IDrawScope.Leave(DrawList list)
    {
        if (_end < 0) _end = list.QuadCount;
    }

    bool IDrawScope.LetsPointer(Vector2 screen) => !IsGoing;

    private void Forget()
    {
        _fade?.Kill();
        _last = null;
    }
}
