namespace Varnok.DIRKON;

/// <summary>The cell next to another one, on the side "up", "down", "left" or "right".</summary>
public sealed class CellNeightBour
{
    public string direction = "";
    public CellDirkon? cell;

    public CellNeightBour() { }

    public CellNeightBour(string direction, CellDirkon cell) => (this.direction, this.cell) = (direction, cell);

    public string Direction => direction;

    public CellDirkon? Cell => cell;
}
