using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Gives a grid square cells that fill its width, or fewer when its rows have to fit too. No game uses it.</summary>
public class GridAutoLayout : Component
{
    public GridLayout? gridLayout;

    /// <summary>Rows that have to fit into the height; below 1 any number may.</summary>
    public int maxRows = -1;

    private float _size;

    protected override void OnFrame()
    {
        gridLayout ??= GetComponent<GridLayout>();
        if (gridLayout is not { Columns: > 0 } grid || grid.Rect.Size.X == _size) return;
        var size = grid.Rect.Size;
        _size = size.X;
        var padding = grid.Padding;
        var cell = Share(size.X - (2 * (padding.X + padding.Z)), grid.Columns, grid.Spacing.X);
        if (maxRows > 0) cell = Math.Min(cell, Share(size.Y - (padding.Y + padding.W), maxRows, grid.Spacing.Y));
        grid.CellSize = new Vector2(cell);
    }

    private static float Share(float room, int count, float spacing) => (room / count) - ((spacing / count) - 1);
}
