/*
 * Measures and places children in equal cells. Count finds how many take part, ColumnsIn how many
 * fit side by side, and Extent turns a number of cells into a length, so that the preferred size
 * and Arrange follow the same sums.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>Children in cells of one size, row by row from the upper left.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100, 100);
    public Vector2 Spacing { get; set; }

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns { get; set; }

    public override float PreferredWidth
    {
        get
        {
            var count = Count();
            // Without fixed columns it asks for room for all children in one row.
            return Extent(Columns > 0 ? Math.Min(Columns, count) : count, 0) + Padding.X + Padding.Z;
        }
    }

    public override float PreferredHeight(float width)
    {
        var columns = ColumnsIn(width - Padding.X - Padding.Z);
        // Rounds the rows up: 7 children in 3 columns give (7 + 2) / 3 = 3.
        return Extent((Count() + columns - 1) / columns, 1) + Padding.Y + Padding.W;
    }

    protected override void Arrange()
    {
        var count = Count();
        if (count == 0) return;
        var inner = InnerSize;
        var columns = ColumnsIn(inner.X);
        var used = new Vector2(Extent(Math.Min(columns, count), 0), Extent((count + columns - 1) / columns, 1));
        var corner = new Vector2(Padding.X, Padding.W) + ((inner - used) * ChildAlign);
        var index = 0;
        foreach (var child in Object.Children)
        {
            if (!LayoutMeasure.TakesPart(child)) continue;
            // With 3 columns, index 4 lands in column 1 of row 1, both counted from 0.
            LayoutMeasure.Place(child.Rect, corner + ((CellSize + Spacing) * new Vector2(index % columns, index / columns)), CellSize);
            index++;
        }
    }

    /// <summary>
    /// The last cell needs no gap after it, so one spacing is added: cells of 100 with gaps of 10
    /// fit 3 times into 320, as 330 / 110. The 0.01 absorbs rounding, and the result is at least 1
    /// because callers divide by it.
    /// </summary>
    private int ColumnsIn(float width) =>
        Columns > 0 ? Columns : Math.Max(1, (int)((width + Spacing.X + 0.01f) / MathF.Max(CellSize.X + Spacing.X, 1)));

    private float Extent(int cells, int axis) => cells <= 0 ? 0 : (CellSize[axis] * cells) + (Spacing[axis] * (cells - 1));

    private int Count()
    {
        var count = 0;
        foreach (var child in Object.Children)
            if (LayoutMeasure.TakesPart(child)) count++;
        return count;
    }
}
