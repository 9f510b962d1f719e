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
        var (start, rolls, all) = Read(plan);
        var seen = new HashSet<(int, UInt128)>();
        List<(int Stop, UInt128 Paint)> edge = [(0, start)];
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

    /// <summary>
    /// How many rolls somebody needs who always rolls to where most is white, and to the nearest white cell if there is
    /// nothing white around. The more it is, the more a look ahead is worth.
    /// </summary>
    public static double CountWithoutThinking(MazePlan plan, Random random) => PlayWithoutThinking(plan, random, 6).Average();

    /// <summary>How often such a player needs no more than so many rolls all the same, from 0 to 1.</summary>
    public static double ShareOfLuck(MazePlan plan, int rolls, Random random) => PlayWithoutThinking(plan, random, 40).Average(count => count <= rolls ? 1d : 0);

    private static IEnumerable<int> PlayWithoutThinking(MazePlan plan, Random random, int games)
    {
        var (start, rolls, all) = Read(plan);
        for (var game = 0; game < games; game++)
        {
            var (stop, paint, count) = (0, start, 0);
            for (; paint != all; count++)
            {
                var best = rolls[stop].OrderByDescending(roll => UInt128.PopCount(roll.Paint & ~paint)).ThenBy(_ => random.Next()).First();
                if ((best.Paint & ~paint) == 0) best = rolls[stop][Nearest(rolls, stop, paint)];
                (stop, paint) = (best.To, paint | best.Paint);
            }

            yield return count;
        }
    }

    /// <summary>At how many of the places where a ball stops there is more to choose than on and back, from 0 to 1.</summary>
    public static double ShareOfCrossings(MazePlan plan) => Read(plan).Rolls.Average(static here => here.Length > 2 ? 1d : 0);

    /// <summary>Which roll from a stop begins the shortest way to a cell without paint.</summary>
    private static int Nearest(List<(int To, UInt128 Paint)[]> rolls, int stop, UInt128 paint)
    {
        var seen = new HashSet<int> { stop };
        var open = new Queue<(int Stop, int First)>([(stop, -1)]);
        while (open.TryDequeue(out var state))
        {
            for (var i = 0; i < rolls[state.Stop].Length; i++)
            {
                var (to, more) = rolls[state.Stop][i];
                var first = state.First < 0 ? i : state.First;
                if ((more & ~paint) != 0) return first;
                if (seen.Add(to)) open.Enqueue((to, first));
            }
        }

        return 0;
    }

    /// <summary>The paint on the start, from each stop where a roll leads and what it paints, and the paint of a finished maze.</summary>
    private static (UInt128 Start, List<(int To, UInt128 Paint)[]> Rolls, UInt128 All) Read(MazePlan plan)
    {
        var cells = plan.Cells.Where(cell => MazePlan.NeedsPaint(plan[cell.Row, cell.Column])).ToList();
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
                here.Add((stops.IndexOf(path[^1]), path.Aggregate(UInt128.Zero, (paint, cell) => cells.IndexOf(cell) is var bit and >= 0 ? paint | (UInt128.One << bit) : paint)));
            }

            rolls.Add([.. here]);
        }

        return (UInt128.One << cells.IndexOf(start), rolls, (UInt128.One << cells.Count) - 1);
    }
}
