/*
 * Searches for posts by simulated annealing and keeps the best of several searches. Make calls
 * Place for each try; Place turns random cells of the picture into posts and back, with Cost as
 * the judge, and gives null if the result still has a fault. Its local functions share the field
 * and the cost of the last accepted state, so a change that Accept refuses has to be undone.
 */
using Varnok.DIRKON;

namespace Varnok.Mazes;

/// <summary>Makes a maze of a picture: puts as few posts into it as a ball needs to get everywhere and back.</summary>
internal sealed class Painter(Random random)
{
    private const int Steps = 6000;
    /// <summary>
    /// Less than the 3 that Cost charges for a fault, so a post that cures just one still lowers
    /// the sum by 1.
    /// </summary>
    private const double PostCosts = 2;

    /// <summary>The best of some tries: many rolls worth a thought, few posts.</summary>
    public (string[] Rows, int Rolls) Make(Drawing drawing, int tries)
    {
        var rows = drawing.Cells.Split('/');
        (string[] Rows, int Rolls, double Worth)? best = null;
        // Goes on past the wanted tries while nothing is found; with 15 tries, attempt 601 throws.
        for (var attempt = 0; attempt < tries || best == null; attempt++)
        {
            if (attempt > 40 * tries) throw new InvalidOperationException($"No ball gets everywhere in '{drawing.Name}'");
            if (Place(rows) is not { } maze) continue;
            var plan = new MazePlan(maze);
            var rolls = Solver.CountRolls(plan);
            var posts = maze.Sum(static row => row.Count(static cell => cell == MazePlan.Wall)) - rows.Sum(static row => row.Count(static cell => cell == MazePlan.Wall));
            // With 8 rolls, 16 without thinking and 5 posts this is 2 - 0.6 - 0.48 = 0.92.
            var worth = (Solver.CountWithoutThinking(plan, random) / rolls) - (0.12 * posts) - (0.06 * rolls);
            if (best == null || worth > best.Value.Worth) best = (maze, rolls, worth);
        }

        // A post has the colour of its place in the picture.
        return ([.. best.Value.Rows.Select((line, row) => string.Concat(line.Select((cell, column) => cell == MazePlan.Wall ? char.ToUpperInvariant(rows[row][column]) : cell)))], best.Value.Rolls);
    }

    private string[]? Place(string[] rows)
    {
        var cells = new MazePlan(rows).Cells.ToList();
        // Compares walls only, not colours: if each row reads the same backwards, posts come in
        // mirrored pairs.
        var symmetric = rows.All(static row => row.Select(static cell => cell == MazePlan.Wall).SequenceEqual(row.Reverse().Select(static cell => cell == MazePlan.Wall)));
        var field = rows.Select(static row => row.ToCharArray()).ToArray();
        // The ball begins on the first colour, which is also that of the pot beside the maze.
        var starts = cells.Where(cell => rows[cell.Row][cell.Column] == MazePlan.FirstColor).ToList();
        // Needs at least one cell of the first colour in the picture, or the index is out of
        // range.
        var start = starts[random.Next(starts.Count)];
        var cost = Cost(field, start);
        for (var step = 0; step < Steps; step++)
        {
            // Falls from 2.5 towards 0, so worse states pass ever more rarely: a step that costs 4
            // more has a chance of about 20% at the start and 4% halfway.
            var heat = 2.5 * (1 - (step / (double)Steps));
            if (random.Next(12) == 0)
            {
                var other = starts[random.Next(starts.Count)];
                // Accept stores the new cost when it agrees, so it must come last, after the test
                // for a post.
                if (field[other.Row][other.Column] != MazePlan.Wall && Accept(Cost(field, other))) start = other;
                continue;
            }

            var (row, column) = cells[random.Next(cells.Count)];
            Flip(row, column);
            // The flip is tried on the field itself; a second one restores it if it buried the
            // start or was refused.
            if (field[start.Row][start.Column] == MazePlan.Wall || !Accept(Cost(field, start))) Flip(row, column);

            bool Accept(double next)
            {
                if (next > cost && random.NextDouble() >= Math.Exp((cost - next) / Math.Max(heat, 0.01))) return false;
                cost = next;
                return true;
            }
        }

        field[start.Row][start.Column] = MazePlan.Start;
        var maze = field.Select(static row => new string(row)).ToArray();
        return new MazePlan(maze).FindFault() == null ? maze : null;

        void Flip(int row, int column)
        {
            Turn(row, column);
            var twin = rows[row].Length - 1 - column;
            // A cell in the middle column is its own twin, and turning it twice would change
            // nothing.
            if (symmetric && twin != column) Turn(row, twin);
        }

        void Turn(int row, int column) => field[row][column] = field[row][column] == MazePlan.Wall ? rows[row][column] : MazePlan.Wall;

        // Follows the rolls from the start to find the cells passed and the stops reached, then
        // walks back from the start to find which stops can return to it.
        double Cost(char[][] now, (int, int) from)
        {
            var plan = new MazePlan([.. now.Select(static row => new string(row))]);
            var painted = new HashSet<(int, int)> { from };
            var before = new Dictionary<(int Row, int Column), List<(int, int)>> { [from] = [] };
            var open = new Queue<(int, int)>([from]);
            while (open.TryDequeue(out var stop))
            {
                for (var way = 0; way < 4; way++)
                {
                    if (plan.Roll(stop, way) is not { Count: > 0 } path) continue;
                    painted.UnionWith(path);
                    if (before.TryAdd(path[^1], [])) open.Enqueue(path[^1]);
                    // Added for known stops too, since the way back needs each stop that leads
                    // here.
                    before[path[^1]].Add(stop);
                }
            }

            var home = new HashSet<(int, int)> { from };
            var back = new Queue<(int, int)>([from]);
            while (back.TryDequeue(out var stop))
                foreach (var last in before[stop])
                    if (home.Add(last)) back.Enqueue(last);
            var free = now.Sum(static row => row.Count(static cell => cell != MazePlan.Wall));
            // One cell unpainted, one stop without a way back and two posts cost 3 + 3 + 4 = 10.
            return (3 * (free - painted.Count)) + (3 * (before.Count - home.Count)) + (PostCosts * (cells.Count - free));
        }
    }
}
