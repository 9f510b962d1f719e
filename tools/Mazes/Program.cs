using System.Text;
using Varnok.DIRKON;
using Varnok.Mazes;

// Makes the levels of the maze game: dotnet run --project tools/Mazes. The same seed gives the same levels.
if (!File.Exists("Varnok.slnx"))
{
    Console.Error.WriteLine("Run this from the root of the repository.");
    return 1;
}

// How many rolls each level takes. Only the first is for learning; every fifth is a little easier than the one before.
int[] curve = [3, 6, 7, 8, 8, 7, 8, 9, 9, 10, 8, 10, 11, 11, 12, 10, 11, 12, 12, 13, 11, 13, 14, 14, 15, 13, 15, 16, 16, 17, 15, 17, 18, 18, 19, 17, 19, 20, 21, 22];

// From so many rolls on, whoever doesn't think needs this much longer, and so many of the stops are crossings.
const int FirstChoice = 6;
const double WorthOfThinking = 1.4;
const double Crossings = 0.4;

// Paint, walls and table of a level: all three differ, and so do neighbours.
string[] looks =
[
    "paint=#FF4F6D wall=#FFB48F table=#BFE6DF",
    "paint=#12AFC6 wall=#FFD061 table=#FFCFC2",
    "paint=#7B52E0 wall=#8CCBFA table=#FFE6AE",
    "paint=#FF8A1F wall=#7FD6B4 table=#D3DAFB",
    "paint=#2F7DF6 wall=#FFA3B5 table=#FFEBBD",
    "paint=#21B35B wall=#F9C64B table=#C8E3F8",
    "paint=#EC3F90 wall=#86C9F2 table=#FCE5B4",
    "paint=#F2A900 wall=#A99CF0 table=#CBEBD8",
];

var wanted = curve.CountBy(static rolls => rolls).ToDictionary();
var found = wanted.Keys.ToDictionary(static rolls => rolls, static _ => new List<string[]>());
var random = new Random(11);
var maker = new Maker(random);
for (var round = 0; found.Any(level => level.Value.Count < wanted[level.Key]); round++)
{
    // What is still missing decides the size.
    var missing = found.Where(level => level.Value.Count < wanted[level.Key]).Select(static level => level.Key).ToArray();
    var aim = missing[random.Next(missing.Length)];
    var cells = 12 + (aim * 4.2);
    var width = Math.Clamp((int)Math.Round(Math.Sqrt(cells) * (0.8 + (random.NextDouble() * 0.5))), 4, 13);
    var height = Math.Clamp((int)Math.Round(cells / width), 4, 11);
    if (maker.Make(width, height) is not { } rows) continue;
    var rolls = Solver.CountRolls(new MazePlan(rows));
    if (!found.TryGetValue(rolls, out var same) || same.Count == wanted[rolls] || found.Values.SelectMany(static levels => levels).Any(other => Resembles(rows, other))) continue;
    if (rolls >= FirstChoice && !LeavesAChoice(new MazePlan(rows), rolls)) continue;
    same.Add(rows);
}

var table = new StringBuilder("{\n  \"startCycle\": 20,\n  \"items\": [\n");
for (var number = 0; number < curve.Length; number++)
{
    var rows = found[curve[number]][0];
    found[curve[number]].RemoveAt(0);
    var file = $"content/maze/templates/Prefabs/Stages/stages.{number}.xml";
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, $"""
        <!-- {curve[number]} rolls -->
        <Use template="Maze">
          <FieldDirkon keyMaterial="{looks[number % looks.Length]}" rows="
            {string.Join("\n    ", rows)}"/>
        </Use>

        """);
    table.Append($"    {{ \"id\": \"levels.{number}\", \"order\": {number}, \"prefab\": \"Prefabs/Stages/stages.{number}\", \"moves\": {curve[number]} }}{(number + 1 < curve.Length ? "," : "")}\n");
}

File.WriteAllText("content/maze/tables/levels.json", table.Append("  ]\n}\n").ToString());
return 0;

bool LeavesAChoice(MazePlan plan, int rolls) => Solver.ShareOfCrossings(plan) >= Crossings && Solver.CountWithoutThinking(plan, random) >= WorthOfThinking * rolls;

// Nearly the same maze, however it is turned, mirrored or stretched.
static bool Resembles(string[] rows, string[] other)
{
    var bare = Shrink(other);
    for (var turn = 0; turn < 8; turn++)
    {
        if (rows.Length == other.Length && rows[0].Length == other[0].Length)
        {
            var equal = rows.Zip(other).Sum(static pair => pair.First.Zip(pair.Second).Count(static cell => cell.First == MazePlan.Wall == (cell.Second == MazePlan.Wall)));
            if (equal >= 0.82 * rows.Length * rows[0].Length) return true;
        }

        if (Shrink(rows).SequenceEqual(bare)) return true;
        rows = turn == 3 ? [.. rows.Select(static row => string.Concat(row.Reverse()))] : Turn(rows);
    }

    return false;
}

static string[] Turn(string[] rows) => [.. Enumerable.Range(0, rows[0].Length).Select(column => string.Concat(rows.Reverse().Select(row => row[column])))];

// The maze without rows and columns that repeat the one before.
static string[] Shrink(string[] rows)
{
    for (var turn = 0; turn < 4; turn++)
    {
        rows = [.. rows.Select(static row => row.Replace(MazePlan.Start, MazePlan.Key))];
        rows = Turn([.. rows.Where((row, at) => at == 0 || row != rows[at - 1])]);
    }

    return rows;
}
