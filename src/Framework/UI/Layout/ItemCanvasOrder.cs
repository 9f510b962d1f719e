using Varnok.Engine;

namespace Varnok;

/// <summary>Draws items that stand lower on the screen over those behind them. No game uses it.</summary>
public class ItemCanvasOrder : VelmoreBase
{
    public Canvas? canvas;

    /// <summary>The orders from the top of the parent to its bottom.</summary>
    public Clamper order = new(21, 21, 100);

    protected override void OnCreate() => canvas ??= GetComponent<Canvas>();

    protected override void OnFrame()
    {
        if (canvas == null || Object.Parent?.Transform is not RectTransform parent) return;
        order.SetByPercent(1 - (Rect.AnchoredPosition.Y / parent.Rect.Height));
        canvas.SortingOrder = (int)order.current;
    }
}
