/*
 * Couples a thumb to a scroll view in both directions. A press records where the thumb was
 * gripped, and while the bar is held OnFrame reads the pointer and lets Follow set the view's
 * position. OnFrame then places the thumb from the view's state, so it also follows wheel, drags
 * and code.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>Shows which part of a scroll view is visible, and moves it. It hides while everything fits.</summary>
public sealed class ScrollBar : Selectable
{
    private const float ShortestThumb = 48;
    private Vector2 _grip;

    /// <summary>The scroll view that is moved; the nearest one above if none is set.</summary>
    public ScrollView? View { get; set; }

    /// <summary>Moves inside the bar's rectangle.</summary>
    public Image? Thumb { get; set; }

    public bool Horizontal { get; set; }

    private int Axis => Horizontal ? 0 : 1;

    public override bool Handles(PointerKind kind) => kind is PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag || base.Handles(kind);

    public override void OnPointer(PointerKind kind, PointerEvent pointer)
    {
        base.OnPointer(kind, pointer);
        if (kind != PointerKind.Down || Thumb == null) return;
        Rect.Hit(pointer.Position, out var at);
        // Beside the thumb, its middle jumps to the pointer.
        _grip = Thumb.Rect.Hit(pointer.Position, out var onThumb) ? onThumb - Thumb.Rect.Rect.Center : Vector2.Zero;
        Follow(at);
    }

    /// <summary>
    /// A view that was set beforehand is kept.
    /// </summary>
    protected internal override void OnCreate() => View ??= Object.GetComponentInParent<ScrollView>();

    protected internal override void OnFrame()
    {
        base.OnFrame();
        if (View == null || Thumb == null) return;
        if (IsHeld && IsUsable)
        {
            Rect.Hit(World.Input.PointerPosition, out var at);
            Follow(at);
        }

        var room = View.Room[Axis];
        Thumb.Enabled = room > 0.5f;
        if (GetComponent<Image>() is { } track) track.Enabled = Thumb.Enabled;
        if (!Thumb.Enabled) return;
        var length = Rect.Size[Axis];
        // The thumb's share of the bar: a view of 400 with 600 more to scroll gives 0.4, but never
        // less than 48 units' worth. At position 0.5 it spans 0.3 to 0.7. A bar shorter than 48
        // would give more than 1, hence the cap.
        var part = MathF.Max(View.ViewSize[Axis] / (View.ViewSize[Axis] + room), ShortestThumb / MathF.Max(length, 1));
        part = MathF.Min(part, 1);
        var start = View.NormalizedPosition[Axis] * (1 - part);
        var (min, max) = (Vector2.Zero, Vector2.One);
        min[Axis] = start;
        max[Axis] = start + part;
        Thumb.Rect.AnchorMin = min;
        Thumb.Rect.AnchorMax = max;
    }

    private void Follow(Vector2 at)
    {
        if (View == null || Thumb == null) return;
        // Reverses the placing in OnFrame: a bar of 400 with a thumb of 160 leaves 240 free, so a
        // thumb starting at 120 means 0.5. Without free way there is nothing to divide by.
        var free = Rect.Size[Axis] - Thumb.Rect.Size[Axis];
        if (free <= 0) return;
        var start = at[Axis] - _grip[Axis] - (Thumb.Rect.Size[Axis] / 2) - Rect.Rect.Min[Axis];
        var share = Math.Clamp(start / free, 0, 1);
        if (Horizontal) View.HorizontalPosition = share;
        else View.VerticalPosition = share;
    }
}
