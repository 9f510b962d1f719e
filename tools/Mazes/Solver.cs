using Varnok.DIRKON;

namespace Varnok.Mazes;

/// <summary>Finds a short way to paint a maze.</summary>
internal static class Solver
{
    /// <summary>So many situations are followed after each roll: those with the most paint.</summary>
    private const int Width = 1500;

    /// <summary>How many rolls a very good player needs. It may be one more than the fewest in a large maze.</summary>
    public static int CountRolls(MazePlan plan)
    {
        var cells = plan.Cells.ToList();
        var start = cells.Find(cell => plan[cell.Row, cell.Column] == MazePlan.Start);
        var stops = new List<(int Row, int Column)> { start };
        var rolls = new List<(int To, UInt128 Paint)[]>();
        for (var from = 0; from < stops.Count; from++)
        {
            var here = new List<(int, UInt128)>();
            for (var way = 0; way < 4; way++)
            {
                if (plan.Roll(stops[from], way) is not { Count: > 0 } path) continue;
                if (!stops.Contains(path[^1])) stops.Add(path[^1]);
                here.Add((stops.IndexOf(path[^1]), path.Aggregate(UInt128.Zero, (paint, cell) => paint | (UInt128.One << cells.IndexOf(cell)))));
            }

            rolls.Add([.. here]);
        }

        var all = (UInt128.One << cells.Count) - 1;
        var seen = new HashSet<(int, UInt128)>();
        List<(int Stop, UInt128 Paint)> edge = [(0, UInt128.One << cells.IndexOf(start))];
        for (var count = 1; ; count++)
        {
            var next = new List<(int Stop, UInt128 Paint)>();
            foreach (var (stop, paint) in edge)
            {
                foreach (var (to, more) in rolls[stop])
                {
                    if ((paint | more) == all) return count;
                    if (seen.Add((to, paint | more))) next.Add((to, paint | more));
                }
            }

            edge = next.Count <= Width ? next : [.. next.OrderByDescending(static state => (int)UInt128.PopCount(state.Paint)).Take(Width)];
        }
    }
}
