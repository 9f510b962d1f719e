/*
 * Carves a random maze by letting one ball roll from stop to stop over a grid that is undecided at
 * first. Each roll in Make fixes the cells it crosses as floor and the cell that stops it as wall,
 * and later rolls must respect both. A choice that contradicts an earlier one ends the throw with
 * null, so a caller has to be ready to try again. LooksGood and MazePlan.FindFault then judge the
 * finished rows.
 */
using Varnok.DIRKON;

namespace Varnok.Mazes;

/// <summary>Makes mazes by rolling through an undecided field: what is passed becomes floor, what stops the ball a wall.</summary>
internal sealed class Maker(Random random)
{
    /// <summary>
    /// Make casts random.Next(3) to this, so the values must stay 0 to 2, and a further one needs a
    /// higher limit there.
    /// </summary>
    private enum Symmetry
    {
        None,
        Mirrored,
        Turned,
    }

    private const char Undecided = '?';

    /// <summary>A maze that can always be finished and looks like something; null if this throw gave none.</summary>
    public string[]? Make(int width, int height)
    {
        var field = new char[height, width];
        for (var row = 0; row < height; row++)
            for (var column = 0; column < width; column++) field[row, column] = Undecided;
        var symmetry = (Symmetry)random.Next(3);
        var (startRow, startColumn) = (random.Next(height), random.Next(width));
        var at = (Row: startRow, Column: startColumn);
        if (!Decide(at.Row, at.Column, MazePlan.Key)) return null;
        // Rolls that are skipped use up the count too. A field of 6 by 8 gets 15 or 16: 48 / 4,
        // and 3 or 4 more.
        for (var left = 3 + random.Next(2) + (width * height / 4); left > 0; left--)
        {
            var way = random.Next(4);
            var (down, right) = way switch { 0 => (-1, 0), 1 => (1, 0), 2 => (0, -1), _ => (0, 1) };
            var length = 1 + random.Next(Math.Max(width, height));
            var passed = 0;
            while (passed < length && Is(at.Row + (down * (passed + 1)), at.Column + (right * (passed + 1)), MazePlan.Key)) passed++;
            // A ball does not stop in the open.
            while (Get(at.Row + (down * (passed + 1)), at.Column + (right * (passed + 1))) == MazePlan.Key) passed++;
            // Nothing is written yet, so a ball that stands right against a wall can simply try
            // another way.
            if (passed == 0 || !Is(at.Row + (down * (passed + 1)), at.Column + (right * (passed + 1)), MazePlan.Wall)) continue;
            for (var step = 1; step <= passed; step++)
                if (!Decide(at.Row + (down * step), at.Column + (right * step), MazePlan.Key)) return null;
            // Symmetry can spoil the stop: mirrored at width 6, a roll from column 0 over 1, 2 and
            // 3 makes column 4 floor as the twin of 1, so no wall can go there.
            if (!Decide(at.Row + (down * (passed + 1)), at.Column + (right * (passed + 1)), MazePlan.Wall)) return null;
            at = (at.Row + (down * passed), at.Column + (right * passed));
        }

        var rows = new string[height];
        // Cells that no roll touched are still undecided and become wall.
        for (var row = 0; row < height; row++)
            rows[row] = string.Concat(Enumerable.Range(0, width).Select(column =>
                row == startRow && column == startColumn ? MazePlan.Start : field[row, column] == MazePlan.Key ? MazePlan.Key : MazePlan.Wall));
        return LooksGood(rows, width, height) && new MazePlan(rows).FindFault() == null ? rows : null;

        char Get(int row, int column) => row < 0 || row >= height || column < 0 || column >= width ? MazePlan.Wall : field[row, column];

        bool Is(int row, int column, char wanted) => Get(row, column) is var there && (there == Undecided || there == wanted);

        // Writes a cell and its twin together, so that both hold the same kind. Outside the field
        // only a wall passes the first test, and there is nothing to store.
        bool Decide(int row, int column, char kind)
        {
            if (!Is(row, column, kind)) return false;
            if (row < 0 || row >= height || column < 0 || column >= width) return true;
            field[row, column] = kind;
            var (twinRow, twinColumn) = symmetry switch
            {
                Symmetry.Mirrored => (row, width - 1 - column),
                Symmetry.Turned => (height - 1 - row, width - 1 - column),
                _ => (row, column),
            };
            if (!Is(twinRow, twinColumn, kind)) return false;
            field[twinRow, twinColumn] = kind;
            return true;
        }
    }

    /// <summary>Fills its rectangle, but with lanes and not with squares.</summary>
    private static bool LooksGood(string[] rows, int width, int height)
    {
        var plan = new MazePlan(rows);
        var share = plan.Cells.Count() / (double)(width * height);
        // Of 80 cells, 34 to 64 may be in the plan.
        if (share is < 0.42 or > 0.8) return false;
        if (!plan.Cells.Any(static cell => cell.Row == 0) || !plan.Cells.Any(cell => cell.Row == height - 1)) return false;
        if (!plan.Cells.Any(static cell => cell.Column == 0) || !plan.Cells.Any(cell => cell.Column == width - 1)) return false;
        // Counts open squares of 2 by 2 by their upper left cell. They may overlap, so an open
        // patch of 2 by 3 already holds two and is refused.
        return plan.Cells.Count(cell => plan[cell.Row + 1, cell.Column] != MazePlan.Wall && plan[cell.Row, cell.Column + 1] != MazePlan.Wall && plan[cell.Row + 1, cell.Column + 1] != MazePlan.Wall) <= 1;
    }
}
