using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>
/// Something to build after, written layer by layer: one text for each row, "-" between two layers. A digit is a kind of
/// block by its place in the tray, from 1; a letter is the same (a for 1), and stands already when a newcomer begins. What lives
/// below its object, hidden, shows when all is built.
/// </summary>
public class BlockPlan : Component
{
    [ContentKey("text")]
    public string title = "";

    public List<string> rows = [];

    private List<(Vector3 Place, int Kind, bool IsGiven)>? _cells;
    private (Vector3, Vector3)? _box;

    public List<(Vector3 Place, int Kind, bool IsGiven)> Cells => _cells ??= [.. Read()];

    /// <summary>Two opposite corners.</summary>
    public (Vector3 Least, Vector3 Most) Box => _box ??= (Cells.Select(static cell => cell.Place).Aggregate(Vector3.Min), Cells.Select(static cell => cell.Place).Aggregate(Vector3.Max) + Vector3.One);

    public void ComeToLife()
    {
        foreach (var living in Object.Children) living.SetActive(true);
    }

    private IEnumerable<(Vector3 Place, int Kind, bool IsGiven)> Read()
    {
        var (layer, depth) = (0, 0);
        foreach (var row in rows)
        {
            if (row == "-")
            {
                (layer, depth) = (layer + 1, 0);
                continue;
            }

            for (var column = 0; column < row.Length; column++)
            {
                if (row[column] == '.') continue;
                var isGiven = char.IsLetter(row[column]);
                yield return (Transform.Position + new Vector3(column, layer, depth), row[column] - (isGiven ? 'a' : '1'), isGiven);
            }

            depth++;
        }
    }
}
