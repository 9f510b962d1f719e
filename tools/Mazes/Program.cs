using System.Text.RegularExpressions;
using Varnok.DIRKON;
using Varnok.Mazes;

// Makes levels of the maze game anew: dotnet run --project tools/Mazes nutshells rainbow. The same seed gives the same levels;
// kinds that aren't named stay as they are. The order of the levels is written in the table itself. Then the album gets a
// picture of each level, painted; without a name that is all.
const string Table = "content/maze/tables/levels.json";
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

// What the model of a cell has where a kind names no colours.
const string ModelColors = " paint=#FF5A6E floor=#C9DDF2 a=#FF5A6E b=#FF9A3C c=#FFD23F d=#35C26B e=#2FA8F6 f=#8A63E8";

// Each kind is made with luck of its own, so that it changes no other.
var luck = new Random(5);

// Each kind asks for something that the others don't, and lies in a place of its own.
Kind[] kinds =
[
    new("lanes", "MazeThings", () => Lanes(0, 4, null),
        "paint=#FF4F6D wall=#FFB48F table=#BFE6DF", "paint=#12AFC6 wall=#FFD061 table=#FFCFC2", "paint=#7B52E0 wall=#8CCBFA table=#FFE6AE") { FirstId = 0 },
    new("pictures", "MazeThings", () => Pictures(Drawings.Small), "wall=#9AD8F5 table=#FFE9B8", "wall=#FFD98A table=#CDEBDD", "wall=#BFE3A8 table=#FFDCCB"),
    new("ice", "MazeSnow", () => Ice(6, 8, 7, 3), "paint=#FF5C7C", "paint=#FF8A1F", "paint=#7B52E0"),
    new("rainbow", "MazeThings", () => Rainbows(10), "wall=#B9A6F2 table=#FFE3EE", "wall=#7FCDEE table=#FFF0C9") { FirstId = 4 },
    new("nutshells", "MazeGarden", () => Nutshells(6), "paint=#F2641F wall=#8BCB6B table=#BFE59A", "paint=#C93FA0 wall=#79C47C table=#CDEBA4"),
    new("evening", "MazeEvening", () => Pictures(Drawings.Medium), "wall=#5A4AA8 table=#C3BBF3", "wall=#41569E table=#B8C8F3"),
    new("garden", "MazeGarden", () => Lanes(14, 9, static (row, column, _, _) => (row + column) % 2), "wall=#7CC77A table=#BFE59A a=#FF5C7C b=#FF86A0", "wall=#E9B97C table=#CDEBA4 a=#3F8CF0 b=#64A6F8", "wall=#F4D06A table=#BFE59A a=#8A5CF0 b=#A680F8") { FirstId = 14 },
    new("lake", "MazeSnow", () => Ice(6, 11, 9, 6), "paint=#EF3E5A", "paint=#1FA35B", "paint=#E0359A"),
    new("glacier", "MazeSnow", () => Ice(6, 12, 10, 8), "paint=#7B52E0", "paint=#FF8A1F", "paint=#0F9FB8"),
    new("beach", "MazeBeach", () => Lanes(23, 9, static (row, column, height, width) => Math.Min(Math.Min(row, height - 1 - row), Math.Min(column, width - 1 - column)) % 3),
        "wall=#4FC3D9 table=#FBE3AE a=#FF6B5C b=#FF9A5C c=#FFC45C", "wall=#FF9F7A table=#FBE3AE a=#1F9FD0 b=#3FC0DC c=#7FDDE6") { FirstId = 23 },
    new("masters", "MazeThings", () => Pictures(Drawings.Large), "wall=#B9E2F8 table=#FFE0C2", "wall=#D9CCF8 table=#D5F0DC"),
    new("zoo", "MazeGarden", () => Pictures(Drawings.Zoo), "wall=#CDBDF5 table=#CDEBA4", "wall=#FFC2D1 table=#BFE59A"),
    new("treats", "MazeThings", () => Pictures(Drawings.Treats), "wall=#8FD8CA table=#FFE3EE", "wall=#A9CDF7 table=#FFF0C9"),
    new("trips", "MazeBeach", () => Pictures(Drawings.Trips), "wall=#8CCBEF table=#FBE3AE"),
    // The name is older than their place at the end, but players' files know it.
    new("daily", "MazeThings", LastPictures, "wall=#B9E2F8 table=#FFE9B8", "wall=#D9CCF8 table=#CDEBDD", "wall=#BFE3A8 table=#FFDCCB"),
    new("giants", "MazeEvening", () => Lanes(32, 8, static (row, column, _, _) => (row + column) / 3 % 6), "wall=#5A4AA8 table=#C8C1F5", "wall=#3F6AA0 table=#BCD4F0") { FirstId = 32 },
];

var table = File.ReadAllText(Table);
foreach (var kind in kinds.Where(kind => args.Contains(kind.Name)))
{
    luck = new Random(5);
    foreach (var (number, level) in kind.Make().Index())
    {
        // Numbers without a name are older: players' files know them.
        var id = kind.FirstId is { } first ? $"{first + number}" : $"{kind.Name}.{number}";
        var look = kind.Looks[number % kind.Looks.Length] + level.Colors;
        if (level.Start is { } start) look += $" paint={Regex.Match(look + ModelColors, $" {start}=(\\S+)").Groups[1]}";
        File.WriteAllText($"content/maze/templates/Prefabs/Stages/stages.{id}.xml", $"""
            <!-- {level.Rolls} rolls -->
            <Use template="Maze">
              <FieldDirkon thingsTemplate="{kind.Things}" keyMaterial="{look}" rows="
                {string.Join("\n    ", level.Rows)}"/>
            </Use>

            """);
        table = Regex.Replace(table, $"(\"levels\\.{Regex.Escape(id)}\".*\"moves\": )\\d+", $"${{1}}{level.Rolls}");
        Console.WriteLine($"{id}: {level.Rolls} rolls; without thinking {Solver.CountWithoutThinking(new MazePlan(level.Rows), luck):0.0}, as few by luck {Solver.ShareOfLuck(new MazePlan(level.Rows), level.Rolls, luck):P0}");
    }
}

File.WriteAllText(Table, table);
Album.Draw(table, ModelColors);
return 0;

// Lanes from a place of the curve on, in one colour or in several.
Level[] Lanes(int first, int count, Func<int, int, int, int, int>? color)
{
    var maker = new Maker(luck);
    var levels = new List<Level>();
    while (levels.Count < count)
    {
        var aim = curve[first + levels.Count];
        var cells = 12 + (aim * 4.2);
        var width = Math.Clamp((int)Math.Round(Math.Sqrt(cells) * (0.8 + (luck.NextDouble() * 0.5))), 4, 13);
        var height = Math.Clamp((int)Math.Round(cells / width), 4, 11);
        if (maker.Make(width, height) is not { } rows) continue;
        var plan = new MazePlan(rows);
        if (Solver.CountRolls(plan) != aim || levels.Exists(other => Resembles(rows, other.Rows)) || (aim >= FirstChoice && !LeavesAChoice(plan, aim))) continue;
        levels.Add(new Level(rows, aim));
    }

    return color == null ? [.. levels] : [.. levels.Select(level => Paint(level, (row, column) => color(row, column, level.Rows.Length, level.Rows[0].Length)))];
}

Level[] Pictures(Drawing[] drawings) => [.. drawings.Select(drawing => Picture(drawing, luck, 60)).OrderBy(static level => level.Rolls)];

// In the order in which they are drawn. Each has luck of its own, so one more changes no other.
static Level[] LastPictures() => [.. Drawings.Last.AsParallel().AsOrdered().WithDegreeOfParallelism(4).Select(static drawing => Picture(drawing, new Random(5), 15))];

static Level Picture(Drawing drawing, Random luck, int tries)
{
    var (rows, rolls) = new Painter(luck).Make(drawing, tries);
    return new Level(rows, rolls, $" paint={drawing.Colors[2..9]} {drawing.Colors} tile=#ABA3C9 gap=#8E85B3", drawing.Name);
}

Level[] Ice(int count, int width, int height, int tiles)
{
    var glazier = new Glazier(luck);
    return Best(count, number => glazier.MakeIce(width - luck.Next(3), height - luck.Next(2), tiles + (number / 3)), (5 * tiles / 3) + 1, 3 * tiles, " wall=#7FB4E6 table=#E6F1FB gap=#B5CDEA tile=#FFFFFF floor=#BFDDF5");
}

Level[] Nutshells(int count)
{
    var glazier = new Glazier(luck);
    return Best(count, _ => glazier.MakeNutshell(4 + luck.Next(2), 4 + luck.Next(2)), 8, 13, "");
}

// Boards with little to hold on to, a colour for each row.
Level[] Rainbows(int count)
{
    var glazier = new Glazier(luck);
    var levels = Best(count, number => glazier.MakeNutshell(5 + luck.Next(2), 5 + (number / 5) + luck.Next(2)), 8, 16, " a=#FF4F5E b=#FF9A2E c=#FFD92E d=#3CC46A e=#3AA6F5 f=#9A5CF0");
    return [.. levels.Select(static level => Paint(level, static (row, _) => row))];
}

// Gives each cell its colour, and the level that of its start.
static Level Paint(Level level, Func<int, int, int> color)
{
    var start = Array.FindIndex(level.Rows, static row => row.Contains(MazePlan.Start));
    return level with
    {
        Rows = [.. level.Rows.Select((line, row) => string.Concat(line.Select((cell, column) => cell == MazePlan.Key ? Letter(row, column) : cell)))],
        Start = Letter(start, level.Rows[start].IndexOf(MazePlan.Start)),
    };

    char Letter(int row, int column) => (char)(MazePlan.FirstColor + (color(row, column) % 6));
}

// Of many throws those in which a look ahead is worth most.
Level[] Best(int count, Func<int, string[]?> make, int least, int most, string colors)
{
    var levels = new List<(Level Level, double Worth)>();
    for (var number = 0; number < count; number++)
    {
        (Level Level, double Worth)? best = null;
        for (var left = 15000; left > 0; left--)
        {
            if (make(number) is not { } rows || levels.Exists(other => Resembles(rows, other.Level.Rows))) continue;
            var plan = new MazePlan(rows);
            var rolls = Solver.CountRolls(plan);
            if (rolls < least + (number / 2) || rolls > most) continue;
            var worth = (Solver.CountWithoutThinking(plan, luck) / rolls) - (4 * Solver.ShareOfLuck(plan, rolls, luck));
            if (best == null || worth > best.Value.Worth) best = (new Level(rows, rolls, colors), worth);
        }

        levels.Add(best!.Value);
    }

    return [.. levels.Select(static level => level.Level).OrderBy(static level => level.Rolls)];
}

bool LeavesAChoice(MazePlan plan, int rolls) => Solver.ShareOfCrossings(plan) >= Crossings && Solver.CountWithoutThinking(plan, luck) >= WorthOfThinking * rolls;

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

/// <summary>A maze, the rolls that are enough, its own colours, what it shows when it is painted, and the colour of its start if that isn't the paint.</summary>
internal sealed record Level(string[] Rows, int Rolls, string Colors = "", string? Name = null, char? Start = null);

/// <summary>Levels that belong together: their name, what lies beside them, and walls and table in turn.</summary>
internal sealed record Kind(string Name, string Things, Func<Level[]> Make, params string[] Looks)
{
    public int? FirstId { get; init; }
}
