namespace Varnok.DIRKON;

/// <summary>
/// A maze as it is written: rows of characters. <c>.</c> is a cell to paint, <c>S</c> the same and the start, <c>o</c> floor
/// that needs no paint, <c>#</c> a wall; <c>a</c> to <c>f</c> are cells that take another colour, and <c>A</c> to <c>F</c> walls in it. It knows where a ball rolls, and so whether the maze can be finished.
/// </summary>
public sealed class MazePlan
{
    public const char Wall = '#';
    public const char Start = 'S';
    public const char Plain = 'o';
    public const char Key = '.';

    public const char FirstColor = 'a';
    public const char LastColor = 'f';

    /// <summary>Up, down, left, right, as steps in rows and columns.</summary>
    private static readonly (int Row, int Column)[] Ways = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    private readonly IReadOnlyList<string> _rows;

    public MazePlan(IReadOnlyList<string> rows) => _rows = rows;

    public int Height => _rows.Count;

    public int Width => _rows.Count == 0 ? 0 : _rows.Max(static row => row.Length);

    /// <summary>What a place is; a wall in a colour is a wall.</summary>
    public char this[int row, int column] => HasColor(char.ToLowerInvariant(Written(row, column))) && char.IsUpper(Written(row, column)) ? Wall : Written(row, column);

    public IEnumerable<(int Row, int Column)> Cells =>
        from row in Enumerable.Range(0, Height) from column in Enumerable.Range(0, Width) where this[row, column] != Wall select (row, column);

    /// <summary>The colour of a place that has one of its own; nothing for the others.</summary>
    public string? ColorOf(int row, int column) => char.ToLowerInvariant(Written(row, column)) is var color && HasColor(color) ? color.ToString() : null;

    /// <summary>Whether a cell has to be painted.</summary>
    public static bool NeedsPaint(char kind) => kind is Key or Start || HasColor(kind);

    /// <summary>The cells that a ball passes until a wall stops it, the last one included.</summary>
    public List<(int Row, int Column)> Roll((int Row, int Column) from, int way)
    {
        var path = new List<(int, int)>();
        var (row, column) = (from.Row + Ways[way].Row, from.Column + Ways[way].Column);
        for (; this[row, column] != Wall; row += Ways[way].Row, column += Ways[way].Column) path.Add((row, column));
        return path;
    }

    /// <summary>
    /// Why a player could get stuck; null if the maze can be finished from every situation. Nobody should have to begin anew, so
    /// each cell has to lie on a roll between places that can be reached, and the start has to be reached from all of them.
    /// </summary>
    public string? FindFault()
    {
        foreach (var (row, column) in Cells)
            if (this[row, column] != Plain && !NeedsPaint(this[row, column])) return $"'{this[row, column]}' is no cell: write . S o # or a to f";
        var starts = Cells.Where(cell => this[cell.Row, cell.Column] == Start).ToList();
        if (starts.Count != 1) return $"a maze has one start S, this one has {starts.Count}";

        var painted = new HashSet<(int, int)> { starts[0] };
        var comesFrom = new Dictionary<(int, int), List<(int, int)>> { [starts[0]] = [] };
        var open = new Queue<(int Row, int Column)>(starts);
        while (open.TryDequeue(out var stop))
        {
            for (var way = 0; way < Ways.Length; way++)
            {
                if (Roll(stop, way) is not { Count: > 0 } path) continue;
                painted.UnionWith(path);
                if (comesFrom.TryAdd(path[^1], [])) open.Enqueue(path[^1]);
                comesFrom[path[^1]].Add(stop);
            }
        }

        foreach (var cell in Cells)
            if (NeedsPaint(this[cell.Row, cell.Column]) && !painted.Contains(cell)) return $"no ball gets to the cell in row {cell.Row + 1}, column {cell.Column + 1}";

        var leadsBack = new HashSet<(int, int)>(starts);
        var back = new Queue<(int Row, int Column)>(starts);
        while (back.TryDequeue(out var stop))
            foreach (var before in comesFrom[stop])
                if (leadsBack.Add(before)) back.Enqueue(before);
        return comesFrom.Keys.FirstOrDefault(stop => !leadsBack.Contains(stop), (-1, -1)) is var (row2, column2) && row2 >= 0
            ? $"a ball that stops in row {row2 + 1}, column {column2 + 1} never comes back to the start"
            : null;
    }

    private static bool HasColor(char kind) => kind is >= FirstColor and <= LastColor;

    private char Written(int row, int column) => row >= 0 && row < _rows.Count && column >= 0 && column < _rows[row].Length ? _rows[row][column] : Wall;
}
