/*
 * Turns the templates of the mazes into SVG pictures, one file for each level in the table. The
 * public Draw finds a level's template, settles its colours and hands its rows to the private
 * Draw, which lays them out through MazePlan and returns the text of the picture. Paths are
 * relative, so it has to run from the folder that holds content.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Varnok.DIRKON;
using Varnok.UI.DIRKON;

namespace Varnok.Mazes;

/// <summary>Draws each painted maze as a small framed picture for the list of levels.</summary>
internal static class Album
{
    private const string Folder = "content/maze/pictures/" + ItemLevelDirkon.DonePictures;

    /// <summary>The frame is 128 wide; the maze fills so much of it.</summary>
    private const double Room = 88;

    public static void Draw(string table, string modelColors)
    {
        Directory.CreateDirectory(Folder);
        using var levels = JsonDocument.Parse(table);
        foreach (var level in levels.RootElement.GetProperty("items").EnumerateArray())
        {
            // Single throws unless the template holds exactly one field.
            var field = XDocument.Load($"content/maze/templates/{level.GetProperty("prefab")}.xml").Descendants(nameof(FieldDirkon)).Single();
            // The field's own colours come after those of the model and the last of a name wins,
            // so a level can replace "wall" and keep the rest.
            var colors = Regex.Matches(modelColors + " " + field.Attribute("keyMaterial")?.Value, @"(\w+)=(#\w+)").GroupBy(static match => match.Groups[1].Value).ToDictionary(static group => group.Key, static group => group.Last().Groups[2].Value);
            File.WriteAllText($"{Folder}{level.GetProperty("id")}.svg", Draw(field.Attribute("rows")!.Value.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries), colors));
        }
    }

    private static string Draw(string[] rows, Dictionary<string, string> colors)
    {
        var plan = new MazePlan(rows);
        // Cells stay square and the tighter side decides. A plan 11 wide and 9 high gets cells of
        // min(8, 9.78) = 8, so it measures 88 by 72 and starts at 20, 28.
        var size = Math.Min(Room / plan.Width, Room / plan.Height);
        var corner = (X: (128 - (size * plan.Width)) / 2, Y: (128 - (size * plan.Height)) / 2);
        var shapes = new Dictionary<string, StringBuilder>();
        var outline = new StringBuilder();
        for (var row = 0; row < plan.Height; row++)
        {
            // The header has no step because the inner loop moves on: a cell always matches its
            // own colour, so column grows by at least one.
            for (var column = 0; column < plan.Width;)
            {
                // Neighbours in one colour are one piece.
                var (from, color) = (column, ColorOf(row, column));
                while (column < plan.Width && ColorOf(row, column) == color) column++;
                // Walls have no colour and are left out, so the frame's fill shows through.
                if (color == null) continue;
                var piece = string.Create(CultureInfo.InvariantCulture, $"M{corner.X + (from * size):0.##} {corner.Y + (row * size):0.##}h{(column - from) * size:0.##}v{size:0.##}h{(from - column) * size:0.##}z");
                outline.Append(piece);
                // Each colour becomes one path. The outline collects all pieces and is drawn
                // beneath them with a thick stroke, which leaves a dark rim around the maze.
                if (!shapes.TryGetValue(color, out var shape)) shapes[color] = shape = new StringBuilder();
                shape.Append(piece);
            }
        }

        // A hair of its own colour closes the gaps between the rows.
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128">
              <rect x="6" y="6" width="116" height="116" rx="20" fill="{colors["wall"]}" stroke="#2E2A4A" stroke-width="6"/>
              <path d="{outline}" fill="#2E2A4A" stroke="#2E2A4A" stroke-width="6" stroke-linejoin="round"/>
            {string.Concat(shapes.Select(static shape => $"  <path d=\"{shape.Value}\" fill=\"{shape.Key}\" stroke=\"{shape.Key}\" stroke-width=\".5\"/>\n"))}</svg>

            """;

        // A cell's own colour goes before its kind. Names are looked up without a fallback, so one
        // that is missing from colors throws.
        string? ColorOf(int row, int column) =>
            plan.ColorOf(row, column) is { } own ? colors[own]
            : plan[row, column] switch { MazePlan.Wall => null, MazePlan.Plain => colors["floor"], _ => colors["paint"] };
    }
}
