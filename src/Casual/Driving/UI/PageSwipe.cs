using Varnok.Engine;
using Wimbre.UI;

namespace Varnok.UI.DROMLET;

/// <summary>Sits on a list of two pages: a swipe or the wheel turns to the other one, and its tab goes along.</summary>
public class PageSwipe : Component, IPointerHandler
{
    /// <summary>The share of a page that is enough.</summary>
    private const float Enough = 0.15f;

    public Toggle first = null!;
    public Toggle last = null!;
    public DragSnapper snapper = null!;

    public bool Handles(PointerKind kind) => kind is PointerKind.EndDrag or PointerKind.Wheel;

    public void OnPointer(PointerKind kind, PointerEvent pointer)
    {
        var place = snapper.scrollRect!.HorizontalPosition;
        var toLast = kind == PointerKind.Wheel ? pointer.Wheel.X > pointer.Wheel.Y : place > (last.IsOn ? 1 - Enough : Enough);
        (toLast ? last : first).IsOn = true;
        snapper.SetItem(toLast ? snapper.ItemCount - 1 : 0);
    }
}
