using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Shares out see-through bodies, the farthest first, among runs of equal meshes. What may cover another in the picture comes
/// in a later run than that, so within a run the order does not matter.
/// </summary>
internal sealed class ClearRuns
{
    private const int Columns = 96;
    private const int Rows = 54;

    /// <summary>For the graphics card's rounding, in cells.</summary>
    private const float Rim = 0.05f;

    private readonly List<ModelMesh> _runs = [];

    /// <summary>In each cell of the picture the first run that may still draw there.</summary>
    private readonly int[] _cells = new int[Columns * Rows];
    private Matrix4x4 _toPicture;

    public void Begin(in Matrix4x4 toPicture)
    {
        _toPicture = toPicture;
        Array.Clear(_cells);
        _runs.Clear();
    }

    /// <summary>Gives the number of the body's run.</summary>
    public int Add(StageBody body, ModelMesh mesh, bool isPosed)
    {
        var (from, to) = BoundsOf(body, isPosed);
        int left = Cell(from.X, Columns), right = Cell(to.X, Columns), low = Cell(from.Y, Rows), high = Cell(to.Y, Rows);
        var run = 0;
        for (var row = low; row <= high; row++)
            foreach (var cell in _cells.AsSpan((row * Columns) + left, right - left + 1)) run = Math.Max(run, cell);
        while (run < _runs.Count && _runs[run] != mesh) run++;
        if (run == _runs.Count) _runs.Add(mesh);
        for (var row = low; row <= high; row++) _cells.AsSpan((row * Columns) + left, right - left + 1).Fill(run + 1);
        return run;
    }

    private static int Cell(float at, int count) => (int)Math.Clamp(at, 0, count - 1);

    /// <summary>The rectangle around the body's box, in cells.</summary>
    private (Vector2 From, Vector2 To) BoundsOf(StageBody body, bool isPosed)
    {
        var (low, high) = (body.Shown!.Low, body.Shown.High);
        var (from, to) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3(corner & 1, (corner >> 1) & 1, corner >> 2);
            // A pose can carry limbs out of the box at rest, though not out of the ball.
            var at = isPosed ? body.Middle + (((side * 2) - Vector3.One) * body.Radius) : InWorld(body, low + (side * (high - low)));
            var seen = Vector4.Transform(at, _toPicture);
            // What reaches behind the eye may lie anywhere.
            if (seen.W < 0.01f) return (Vector2.Zero, new Vector2(Columns, Rows));
            var cell = ((new Vector2(seen.X, seen.Y) / seen.W) + Vector2.One) * new Vector2(Columns / 2f, Rows / 2f);
            (from, to) = (Vector2.Min(from, cell), Vector2.Max(to, cell));
        }

        return (from - new Vector2(Rim), to + new Vector2(Rim));
    }

    private static Vector3 InWorld(StageBody body, Vector3 at)
    {
        var point = new Vector4(at, 1);
        return new Vector3(Vector4.Dot(body.X, point), Vector4.Dot(body.Y, point), Vector4.Dot(body.Z, point));
    }
}
