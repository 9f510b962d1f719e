using System.Numerics;
using Varnok.Engine;

namespace Varnok.DIRKON;

/// <summary>A maze. It makes its cells from <see cref="rows"/> and ends when the last one is painted.</summary>
public class FieldDirkon : VelmoreBase
{
    private const string CameraName = "Camera Position";
    private const float SameLine = 0.1f;
    private const string PlainPart = "plain";

    /// <summary>In an upright window the things lie so much nearer to the middle, and so much farther above or below the maze.</summary>
    private static readonly Vector3 Upright = new(-3, 0, 0.6f);

    /// <summary>The paint; its other colours are those of walls and table.</summary>
    public Palette? keyMaterial;

    public CellDirkon[] cells = [];

    /// <summary>Cells that are no farther apart are neighbours.</summary>
    public float size = 1.01f;

    public Transform? cameraPosition;

    /// <summary>The maze as text: see <see cref="MazePlan"/>.</summary>
    public List<string> rows = [];

    public Template? cellTemplate;
    public Template? wallTemplate;
    public Template? tableTemplate;

    /// <summary>Things beside the maze. The place of each counts from the nearest corner outwards.</summary>
    public Template? thingsTemplate;

    /// <summary>Cells, with the frame, beside which the things have their full size in an upright window.</summary>
    private const float UprightWidth = 15;

    private readonly List<(Transform Thing, Vector3 Place, Vector3 Scale)> _things = [];
    private readonly List<(ModelRenderer Post, string Color)> _posts = [];
    private List<CellDirkon> _keyCells = [];
    private Vector2 _window;
    private DataLevels? _dataLevels;
    private DataLong? _moves;

    public Palette? KeyMaterial => keyMaterial;

    public GameControllerDirkon? GameController { get; set; }

    /// <summary>The level is over; it ends once.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>No cell is left; a skipped level is finished without it.</summary>
    public bool IsPainted => _keyCells.Count == 0;

    public Transform? CameraPosition => cameraPosition ??= Object.Find(CameraName)?.Transform;

    /// <summary>Width and depth of the maze in cells.</summary>
    public Vector2 Extent { get; private set; }

    /// <summary>Finds the cells and who is next to whom.</summary>
    public void Init()
    {
        cells = [.. Object.GetComponentsInChildren<CellDirkon>()];
        foreach (var cell in cells)
        {
            cell.neightbours.Clear();
            foreach (var other in cells)
                if (other != cell && Side(cell.Transform.Position, other.Transform.Position) is { } side) cell.neightbours.Add(new CellNeightBour(side, other));
        }
    }

    public void StartGame()
    {
        _keyCells = [.. cells.Where(static cell => cell.Type == CellDirkonType.Key)];
        foreach (var cell in _keyCells) cell.OnChange += OnChangeCell;
        _dataLevels = GetDatas<DataLevels>(ReferenceType.Scenes);
        _moves = GetData<DataLong>(ReferenceType.Longs, "longs.moves.session");
        _moves?.Set(0);
        _dataLevels?.StartLevel();
    }

    public void OnChangeCell(CellDirkon cell)
    {
        _keyCells.Remove(cell);
        cell.OnChange -= OnChangeCell;
        if (_keyCells.Count == 0) EndGame();
    }

    public void EndGame()
    {
        if (IsFinished) return;
        IsFinished = true;
        if (IsPainted) Reveal();
        _dataLevels?.EndLevel(false, _moves?.Value ?? 0);
        GameController?.EndGame();
    }

    public CellDirkon? GetStart() => Array.Find(cells, static cell => cell.IsStart);

    public CellDirkon? GetNear(Vector3 position) => cells.MinBy(cell => Vector3.Distance(cell.Transform.Position, position));

    /// <summary>The cells over which a ball rolls in a direction, without the one on which it lies.</summary>
    public List<CellDirkon> GetPath(CellDirkon? current, string direction)
    {
        var path = new List<CellDirkon>();
        while (current != null && current.NeightboursDict.TryGetValue(direction, out var next) && next.Cell is { } cell) path.Add(current = cell);
        return path;
    }

    public List<CellDirkon> GetPath(Vector3 position, string direction) => GetPath(GetNear(position), direction);

    /// <summary>The first roll on the shortest way to a cell without paint.</summary>
    public string? FindWay(CellDirkon? from)
    {
        if (from == null) return null;
        var open = new Queue<(CellDirkon At, string? First)>([(from, null)]);
        var seen = new HashSet<CellDirkon> { from };
        while (open.TryDequeue(out var stop))
        {
            foreach (var way in stop.At.NeightboursDict.Keys)
            {
                var path = GetPath(stop.At, way);
                if (path.Exists(_keyCells.Contains)) return stop.First ?? way;
                if (seen.Add(path[^1])) open.Enqueue((path[^1], stop.First ?? way));
            }
        }

        return null;
    }

    protected override void OnCreate()
    {
        if (rows.Count > 0) Build(new MazePlan(rows));
        Init();
        StartGame();
    }

    protected override void OnFrame()
    {
        if (_window == World.Renderer.Size) return;
        _window = World.Renderer.Size;
        Spread(_window.Y > _window.X);
    }

    protected override void OnDestroy()
    {
        foreach (var cell in cells) cell.OnChange -= OnChangeCell;
    }

    /// <summary>Up is the smaller z, right the smaller x.</summary>
    private string? Side(Vector3 from, Vector3 to)
    {
        var way = to - from;
        if (way.Length() > size) return null;
        if (MathF.Abs(way.X) < SameLine) return way.Z < 0 ? "up" : "down";
        if (MathF.Abs(way.Z) < SameLine) return way.X < 0 ? "right" : "left";
        return null;
    }

    private void Build(MazePlan plan)
    {
        Extent = new Vector2(plan.Width, plan.Height);
        var middle = new Vector3(-(plan.Width - 1) / 2f, 0, (plan.Height - 1) / 2f);
        cameraPosition = new SceneObject(CameraName, Object).Transform;
        cameraPosition.LocalPosition = middle;
        if (tableTemplate?.Create(Object) is { } table)
        {
            table.Transform.LocalPosition = middle;
            Dress(table);
        }

        if (thingsTemplate?.Create(Object) is { } things)
            foreach (var thing in things.Children)
            {
                _things.Add((thing.Transform, thing.Transform.LocalPosition, thing.Transform.LocalScale));
                Dress(thing);
            }

        for (var row = -1; row <= plan.Height; row++)
            for (var column = -1; column <= plan.Width; column++) Place(plan[row, column], plan.ColorOf(row, column), new Vector3(-column, 0, row));
    }

    /// <summary>A wide window has room for the things beside the maze, an upright one above and below it: there they are smaller beside a small maze, which is shown larger.</summary>
    private void Spread(bool upright)
    {
        var scale = upright ? Math.Min(1, (Extent.X + 2) / UprightWidth) : 1;
        foreach (var (thing, place, size) in _things)
        {
            var side = new Vector3(MathF.CopySign(1, place.X), 0, MathF.CopySign(1, place.Z));
            var away = upright ? Upright + new Vector3(MathF.Abs(place.Z), 0, MathF.Abs(place.X)) : Vector3.Abs(place);
            var corner = new Vector3((Extent.X / 2) + 1, 0, (Extent.Y / 2) + 1);
            thing.LocalPosition = cameraPosition!.LocalPosition + (side * (corner + (away * scale)));
            thing.LocalScale = size * scale;
        }
    }

    /// <summary>The posts in a picture look like its frame until all is painted: else one would take them for floor. Then they are as flat as the rest.</summary>
    private void Reveal()
    {
        foreach (var (post, color) in _posts) (post.Model, post.Parts) = (cells[0].Renderer?.Model, color);
    }

    private void Place(char kind, string? color, Vector3 place)
    {
        if ((kind == MazePlan.Wall ? wallTemplate : cellTemplate)?.Create(Object) is not { } item) return;
        item.Transform.LocalPosition = place;
        Dress(item);
        if (item.GetComponent<CellDirkon>() is not { } cell)
        {
            if (color != null && item.GetComponent<ModelRenderer>() is { } post) _posts.Add((post, color));
            return;
        }

        cell.type = kind == MazePlan.Plain ? CellDirkonType.None : CellDirkonType.Key;
        cell.isStart = kind == MazePlan.Start;
        if (color != null) cell.paint = color;
        if (kind == MazePlan.Plain) cell.Renderer?.Parts = PlainPart;
    }

    private void Dress(SceneObject item) => item.GetComponent<ModelRenderer>()?.Palette = keyMaterial;
}
