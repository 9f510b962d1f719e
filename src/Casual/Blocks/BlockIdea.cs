using System.Numerics;
using Varnok.Engine;
using Cell = (int X, int Y, int Z);

namespace Varnok.ZANTHE;

public enum IdeaKind
{
    /// <summary>Blocks without a gap from one building to another.</summary>
    Road,

    /// <summary>Blocks across the water of a pond, from shore to shore.</summary>
    Bridge,

    /// <summary>Blocks all around a building; a gate may stay open.</summary>
    Wall,

    /// <summary>Blocks that rise step by step beside a building.</summary>
    Stairs,

    /// <summary>Walls with a roof over them.</summary>
    House,

    /// <summary>A thing so high.</summary>
    Tower,

    /// <summary>So many blocks of a kind, close together or beside a building.</summary>
    Place,
}

/// <summary>
/// Something to build as one likes. It is there once somebody could use it: who walks on the road or lives in the house lies
/// hidden below this object, and comes then. Only what the player has added to the plans counts.
/// </summary>
public class BlockIdea : Component
{
    private const int Gate = 2;
    private const int Reach = 3;
    private const int Room = 4;
    private const int Edge = 12;

    private static readonly (int X, int Z)[] Sides = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    [ContentKey("text")]
    public string title = "";

    public IdeaKind kind;

    /// <summary>Where a road begins.</summary>
    public BlockPlan? from;

    /// <summary>Where it leads, what is walled in, or beside what it lies.</summary>
    public BlockPlan? to;

    /// <summary>How many blocks, how high, or how many houses.</summary>
    public int least = 1;

    /// <summary>A kind of block that belongs to it.</summary>
    public string with = "";

    /// <summary>After this plan somebody has the idea; without one it comes on a new day.</summary>
    public BlockPlan? after;

    private List<Vector3> _places = [];

    /// <summary>Where those who came stand or walk; empty when nothing like it is built.</summary>
    public IReadOnlyList<Vector3> Places => _places;

    /// <summary>Looks whether it is built. <paramref name="planned"/> are the cells of the plans so far.</summary>
    public bool IsBuilt(IReadOnlyDictionary<Cell, SceneObject> cells, HashSet<Cell> planned)
    {
        var own = cells.Where(cell => !planned.Contains(cell.Key)).ToDictionary(static cell => cell.Key, static cell => cell.Value.Name);
        var tops = own.Keys.Where(cell => !cells.ContainsKey(cell with { Y = cell.Y + 1 })).ToHashSet();
        var found = kind switch
        {
            IdeaKind.Road => Way(tops, cell => cell.Y < 2 && IsBeside(cell, from), cell => IsBeside(cell, to)),
            IdeaKind.Stairs => Way(tops, static cell => cell.Y == 0, cell => cell.Y >= least - 1 && IsBeside(cell, to)),
            IdeaKind.Bridge => Bridge(tops, cells),
            IdeaKind.Wall => Wall(own, cells),
            IdeaKind.House => Houses(own, cells).Skip(least - 1).FirstOrDefault(),
            IdeaKind.Tower => Things(own.Keys).Where(static thing => thing.Exists(static cell => cell.Y == 0))
                .Select(thing => thing.FindAll(cell => cell.Y >= least - 1 && tops.Contains(cell) && IsFitting(own[cell]))).FirstOrDefault(static thing => thing.Count > 0),
            _ => (to == null ? Things(tops.Where(cell => IsFitting(own[cell]))) : [[.. tops.Where(cell => IsFitting(own[cell]) && Distance(cell, to) <= Reach)]]).FirstOrDefault(place => place.Count >= least),
        };
        // Nobody stands on a lamp.
        if (kind == IdeaKind.Place && with == "lamp") found = found?.ConvertAll(lamp => Beside(lamp, cells));
        _places = found?.ConvertAll(static cell => new Vector3(cell.X + 0.5f, cell.Y + 1, cell.Z + 0.5f)) ?? [];
        return _places.Count > 0;
    }

    /// <summary>Whether the ground on which people stand or walk is still there.</summary>
    public bool Stands(IReadOnlyDictionary<Cell, SceneObject> cells) => _places.Count > 0 && _places.TrueForAll(place =>
    {
        var cell = ((int)MathF.Floor(place.X), (int)place.Y - 1, (int)MathF.Floor(place.Z));
        return (place.Y < 1 || cells.ContainsKey(cell)) && !cells.ContainsKey(cell with { Item2 = (int)place.Y });
    });

    /// <summary>Who has waited for it comes, or leaves when it is gone.</summary>
    public void ComeToLife()
    {
        var people = Object.Children.ToList();
        foreach (var (index, somebody) in people.Index())
        {
            somebody.SetActive(_places.Count > 0);
            if (_places.Count == 0) continue;
            var share = (index + 0.5f) / people.Count;
            if (somebody.GetComponent<Newcomer>() is { } walker) walker.Walk(_places, share);
            else somebody.Transform.Position = _places[(int)(share * _places.Count)];
        }
    }

    private static Cell Beside(Cell thing, IReadOnlyDictionary<Cell, SceneObject> cells) =>
        Sides.Select(side => (X: thing.X + side.X, Y: thing.Y - 1, Z: thing.Z + side.Z))
            .FirstOrDefault(cell => !cells.ContainsKey(cell with { Y = thing.Y }) && (cell.Y < 0 || cells.ContainsKey(cell)), thing);

    private static int Distance(Cell cell, BlockPlan? plan)
    {
        var (least, most) = plan!.Box;
        return Math.Max(0, Math.Max((int)least.X - cell.X, cell.X - (int)most.X + 1)) + Math.Max(0, Math.Max((int)least.Z - cell.Z, cell.Z - (int)most.Z + 1));
    }

    private static bool IsBeside(Cell cell, BlockPlan? plan) => Distance(cell, plan) == 1;

    /// <summary>The shortest way over blocks from one of the first to one of the last, by steps of at most one block's height.</summary>
    private static List<Cell>? Way(HashSet<Cell> ground, Predicate<Cell> isFirst, Predicate<Cell> isLast)
    {
        var before = new Dictionary<Cell, Cell?>();
        var next = new Queue<Cell>();
        foreach (var cell in ground.Where(cell => isFirst(cell)))
        {
            before[cell] = null;
            next.Enqueue(cell);
        }

        while (next.TryDequeue(out var cell))
        {
            if (isLast(cell))
            {
                var way = new List<Cell>();
                for (Cell? step = cell; step is { } at; step = before[at]) way.Add(at);
                way.Reverse();
                return way;
            }

            foreach (var (x, z) in Sides)
            {
                for (var rise = -1; rise <= 1; rise++)
                {
                    var neighbour = (cell.X + x, cell.Y + rise, cell.Z + z);
                    if (ground.Contains(neighbour) && before.TryAdd(neighbour, cell)) next.Enqueue(neighbour);
                }
            }
        }

        return null;
    }

    /// <summary>Blocks that hang together.</summary>
    private static IEnumerable<List<Cell>> Things(IEnumerable<Cell> cells)
    {
        var left = cells.ToHashSet();
        while (left.Count > 0)
        {
            var thing = new List<Cell> { left.First() };
            left.Remove(thing[0]);
            for (var i = 0; i < thing.Count; i++)
            {
                var cell = thing[i];
                Cell[] around = [cell with { Y = cell.Y + 1 }, cell with { Y = cell.Y - 1 }, .. Sides.Select(side => (cell.X + side.X, cell.Y, cell.Z + side.Z))];
                thing.AddRange(around.Where(left.Remove));
            }

            yield return thing;
        }
    }

    private bool IsFitting(string block) => with.Length == 0 || block == FieldController.Kinds + with;

    private List<Cell>? Bridge(HashSet<Cell> tops, IReadOnlyDictionary<Cell, SceneObject> cells)
    {
        var water = to!.Cells.Where(cell => cell.Place.Y < 1 && cells.TryGetValue(((int)cell.Place.X, 0, (int)cell.Place.Z), out var block) && block.Name == FieldController.Glass)
            .Select(static cell => (X: (int)cell.Place.X, Z: (int)cell.Place.Z)).ToHashSet();
        if (water.Count == 0) return null;
        var over = tops.Where(cell => water.Contains((cell.X, cell.Z))).ToHashSet();
        var (west, east, south, north) = (water.Min(static cell => cell.X), water.Max(static cell => cell.X), water.Min(static cell => cell.Z), water.Max(static cell => cell.Z));
        var way = Way(over, cell => cell.X == west, cell => cell.X == east);
        if (way != null) return [Shore(way[0], -1, 0), .. way, Shore(way[^1], 1, 0)];
        way = Way(over, cell => cell.Z == south, cell => cell.Z == north);
        return way == null ? null : [Shore(way[0], 0, -1), .. way, Shore(way[^1], 0, 1)];

        Cell Shore(Cell end, int x, int z)
        {
            var ground = (end.X + x, Y: -1, end.Z + z);
            while (cells.ContainsKey(ground with { Y = ground.Y + 1 })) ground.Y++;
            return ground;
        }
    }

    /// <summary>From each place at the building's foot one meets the wall, or a neighbour or the field's edge close by.</summary>
    private List<Cell>? Wall(Dictionary<Cell, string> own, IReadOnlyDictionary<Cell, SceneObject> cells)
    {
        var (west, south, east, north) = ((int)to!.Box.Least.X, (int)to.Box.Least.Z, (int)to.Box.Most.X - 1, (int)to.Box.Most.Z - 1);
        var (open, wall) = (0, new List<Cell>());
        for (var x = west; x <= east; x++) Look((x, 0, south), 0, -1);
        for (var z = south; z <= north; z++) Look((east, 0, z), 1, 0);
        for (var x = east; x >= west; x--) Look((x, 0, north), 0, 1);
        for (var z = north; z >= south; z--) Look((west, 0, z), -1, 0);
        if (open > Gate || wall.Count <= Gate) return null;
        // Whoever walks on it stays on one piece.
        var (best, piece) = (new List<Cell>(), new List<Cell>());
        foreach (var cell in wall)
        {
            if (piece.Count > 0 && (Math.Abs(cell.X - piece[^1].X) > 1 || Math.Abs(cell.Y - piece[^1].Y) > 1 || Math.Abs(cell.Z - piece[^1].Z) > 1)) piece = [];
            piece.Add(cell);
            if (piece.Count > best.Count) best = piece;
        }

        return best;

        void Look(Cell foot, int x, int z)
        {
            for (var step = 1; step <= Reach; step++)
            {
                var cell = (X: foot.X + (x * step), Y: 0, Z: foot.Z + (z * step));
                var isEdge = Math.Max(Math.Max(-cell.X, cell.X + 1), Math.Max(-cell.Z, cell.Z + 1)) > Edge;
                if (!isEdge && !cells.ContainsKey(cell)) continue;
                if (own.ContainsKey(cell))
                {
                    while (cells.ContainsKey(cell with { Y = cell.Y + 1 })) cell.Y++;
                    wall.Add(cell);
                }
                else if (step > 1)
                {
                    open++;
                }

                return;
            }

            open++;
        }
    }

    /// <summary>For each house the way from the room to the open, or the roof of one without a door.</summary>
    private IEnumerable<List<Cell>> Houses(Dictionary<Cell, string> own, IReadOnlyDictionary<Cell, SceneObject> cells)
    {
        foreach (var house in Things(own.Keys))
        {
            if (house.Count(cell => IsFitting(own[cell])) * 2 < house.Count) continue;
            var blocks = house.ToHashSet();
            var room = house.Select(static roof => roof with { Y = roof.Y - 1 }).FirstOrDefault(cell => cell.Y >= 0 && !cells.ContainsKey(cell) && IsRoom(cell), (X: 0, Y: -1, Z: 0));
            if (room.Y < 0) continue;
            while (room.Y > 0 && !cells.ContainsKey(room with { Y = room.Y - 1 })) room.Y--;
            var floor = new HashSet<Cell>();
            for (var x = room.X - Room; x <= room.X + Room; x++)
                for (var z = room.Z - Room; z <= room.Z + Room; z++)
                    if (!cells.ContainsKey((x, room.Y, z)) && (room.Y == 0 || cells.ContainsKey((x, room.Y - 1, z)))) floor.Add((x, room.Y - 1, z));
            yield return Way(floor, cell => cell == room with { Y = room.Y - 1 }, cell => !IsCovered(cell) && !Sides.Any(side => IsCovered((cell.X + side.X, cell.Y, cell.Z + side.Z)))) ?? [house.MaxBy(static cell => cell.Y)];

            bool IsCovered(Cell cell) => Enumerable.Range(1, Room).Any(height => blocks.Contains(cell with { Y = cell.Y + height }));

            bool IsRoom(Cell cell) => Sides.Count(side => Enumerable.Range(1, Room).Any(step => blocks.Contains((cell.X + (side.X * step), cell.Y, cell.Z + (side.Z * step))))) >= Sides.Length - 1;
        }
    }
}
