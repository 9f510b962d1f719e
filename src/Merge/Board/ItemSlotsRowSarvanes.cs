using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>A row of the board. Lower rows are drawn over those behind them.</summary>
public class ItemSlotsRowSarvanes : UIBase, IUIItem
{
    public Canvas? canvas;

    public int ID { get; set; }

    public UIItemType ItemType => UIItemType.ItemSlotsRow;

    public void Initialize(params object?[] parameters)
    {
        var index = parameters.Int();
        Object.Name = string.Create(CultureInfo.InvariantCulture, $"Row[{index}]");
        canvas?.SortingOrder = index;
    }

    public void DestroySelf() => Object.Destroy();
}
