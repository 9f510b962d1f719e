using Varnok.DIRKON;

namespace Varnok.Mazes;

/// <summary>Makes open fields with a few blocks on them.</summary>
internal sealed class Glazier(Random random)
{
    /// <summary>Ice on which only so many tiles want paint, each of them hard to get to; null if this throw gave none.</summary>
    public string[]? MakeIce(int width, int height, int tiles)
    {
        if (Throw(width, height, 0.1 + (random.NextDouble() * 0.1), MazePlan.Plain) is not { } field) return null;
        var plan = new MazePlan([.. field.Select(static row => new string(row))]);
        var start = plan.Cells.First(cell => plan[cell.Row, cell.Column] == MazePlan.Start);

        // After how many rolls a cell is passed for the first time.
        var rolls = new Dictionary<(int Row, int Column), int> { [start] = 0 };
        var stops = new Dictionary<(int Row, int Column), int> { [start] = 0 };
        var open = new Queue<(int Row, int Column)>([start]);
        while (open.TryDequeue(out var stop))
        {
            for (var way = 0; way < 4; way++)
            {
                if (plan.Roll(stop, way) is not { Count: > 0 } path) continue;
                foreach (var cell in path) rolls.TryAdd(cell, stops[stop] + 1);
                if (stops.TryAdd(path[^1], stops[stop] + 1)) open.Enqueue(path[^1]);
            }
        }

        var chosen = new List<(int Row, int Column)>();
        foreach (var cell in rolls.Keys.OrderByDescending(cell => rolls[cell] + (random.NextDouble() * 1.5)))
        {
            if (rolls[cell] < 2 || chosen.Exists(other => Math.Abs(other.Row - cell.Row) + Math.Abs(other.Column - cell.Column) < 3)) continue;
            chosen.Add(cell);
            if (chosen.Count == tiles) break;
        }

        if (chosen.Count < tiles) return null;
        foreach (var (row, column) in chosen) field[row][column] = MazePlan.Key;
        return Check(field);
    }

    /// <summary>A small board with blocks, all of which wants paint; null if this throw gave none.</summary>
    public string[]? MakeNutshell(int width, int height) => Throw(width, height, 0.12 + (random.NextDouble() * 0.2), MazePlan.Key) is { } field ? Check(field) : null;

    private static string[]? Check(char[][] field)
    {
        string[] rows = [.. field.Select(static row => new string(row))];
        return new MazePlan(rows).FindFault() == null ? rows : null;
    }

    private char[][]? Throw(int width, int height, double blocks, char floor)
    {
        var field = new char[height][];
        for (var row = 0; row < height; row++) field[row] = [.. Enumerable.Range(0, width).Select(_ => random.NextDouble() < blocks ? MazePlan.Wall : floor)];
        var (startRow, startColumn) = (random.Next(height), random.Next(width));
        if (field[startRow][startColumn] == MazePlan.Wall) return null;
        field[startRow][startColumn] = MazePlan.Start;
        return field;
    }
}
