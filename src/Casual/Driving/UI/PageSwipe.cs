using Varnok.Engine;
using Wimbre.UI;

namespace Varnok.UI.DROMLET;

/// <summary>Sits on a list of square pages, each with a tab: the tab, a swipe or the wheel turns to it.</summary>
public class PageSwipe : Component, IPointerHandler
{
    /// <summary>The snapper counts the cars of a row and stops with one of them in the middle.</summary>
    private const int CarsInRow = 3;

    /// <summary>The share of a page that is enough.</summary>
    private const float Enough = 0.15f;

    public Toggle[] tabs = [];
    public DragSnapper snapper = null!;

    private int Page => Math.Max(0, Array.FindIndex(tabs, static tab => tab.IsOn));

    public bool Handles(PointerKind kind) => kind is PointerKind.EndDrag or PointerKind.Wheel;

    public void OnPointer(PointerKind kind, PointerEvent pointer)
    {
        var way = kind == PointerKind.Wheel ? pointer.Wheel.X - pointer.Wheel.Y : (snapper.scrollRect!.HorizontalPosition * (tabs.Length - 1)) - Page;
        Turn(Page + (MathF.Abs(way) > Enough ? MathF.Sign(way) : 0));
    }

    public void Turn(int page)
    {
        page = Math.Clamp(page, 0, tabs.Length - 1);
        tabs[page].IsOn = true;
        snapper.SetItem((page * CarsInRow) + (CarsInRow / 2));
    }

    protected override void OnStart()
    {
        for (var i = 0; i < tabs.Length; i++)
        {
            var page = i;
            tabs[i].SwitchedOn += () => Turn(page);
        }
    }
}
