using System.Collections;
using Varnok;
using Varnok.Engine;

namespace Wimbre.UI;

/// <summary>Scrolls a view so that a whole item stands in its middle. Dragging stops it where it is.</summary>
public class DragSnapper : Component, IPointerHandler
{
    /// <summary>The view; the one on the same object if none is given.</summary>
    public ScrollView? scrollRect;

    public SnapDirection direction = SnapDirection.Horizontal;
    public int itemCount = 1;

    /// <summary>How the way runs over its time.</summary>
    public AnimationCurve curve = AnimationCurve.Linear();

    public float speed = 8;
    public float speedInterpolation = 8;

    /// <summary>How many items the view shows at once.</summary>
    public float elementSize = 3.75f;

    private Routine? _snapRoutine;

    public int ItemCount
    {
        get => itemCount;
        set
        {
            itemCount = value;
            speed = speedInterpolation / value;
        }
    }

    /// <summary>The share of the whole way that one item takes.</summary>
    public float Delta => 1 / (itemCount - elementSize);

    private float Position
    {
        get => direction == SnapDirection.Horizontal ? scrollRect!.HorizontalPosition : scrollRect!.VerticalPosition;
        set
        {
            if (direction == SnapDirection.Horizontal) scrollRect!.HorizontalPosition = value;
            else scrollRect!.VerticalPosition = value;
        }
    }

    public void SetItem(int index) => Snap(index);

    public void Snap(int index)
    {
        StopRoutine(_snapRoutine);
        _snapRoutine = StartRoutine(SnapTo(index));
    }

    /// <summary>Goes on by a number of items, or back.</summary>
    public void NextItem(int by) => Snap(GetTargetPosition() + by);

    /// <summary>The item at which the view stands.</summary>
    public int GetTargetPosition() => (int)MathF.Round(Position / Delta);

    public bool Handles(PointerKind kind) => kind is PointerKind.BeginDrag or PointerKind.EndDrag;

    public void OnPointer(PointerKind kind, PointerEvent pointer) => StopRoutine(_snapRoutine);

    protected override void OnCreate() => scrollRect ??= GetComponent<ScrollView>();

    private IEnumerator SnapTo(int target)
    {
        if (scrollRect == null) throw new InvalidOperationException("Scroll Rect can not be null");
        if (itemCount < 2) yield break;
        var end = Delta * (target - (elementSize * 0.5f) + 0.5f);
        if (target > itemCount - 3) (target, end) = (itemCount - 1, 1);
        if (target < 2) end = 0;
        var start = Position;
        var duration = MathF.Abs(end - start) / speed;
        for (var t = 0f; t < 1;)
        {
            yield return EndOfFrame.Wait;
            t = duration > 0 ? Math.Min(1, t + (World.Time.Delta / duration)) : 1;
            Position = start + ((end - start) * curve.Evaluate(t));
        }

        yield return EndOfFrame.Wait;
        Position = end;
    }
}
