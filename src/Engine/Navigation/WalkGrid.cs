using System.Numerics;
using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>
/// Where one can stand: the ground in squares, each with as many floors as lie above each other there. Neighbouring floors
/// are linked where a step is low enough and nothing is in the way.
/// </summary>
internal sealed class WalkGrid
{
    private const float SmallestCell = 0.5f;
    private const int MostCells = 250_000;
    private const float HighestStep = 0.45f;
    private const float Headroom = 1.6f;

    /// <summary>How far the middle of a body keeps off walls.</summary>
    private const float Radius = 0.35f;

    /// <summary>Square metres of the least ground that counts: nobody gets onto a ledge or into a basin.</summary>
    private const float SmallestArea = 25;

    /// <summary>Upward part of the normal of the steepest ground that is walked on.</summary>
    private const float Steepest = 0.64f;

    /// <summary>The squares are looked at in stripes of so many rows, each by another core.</summary>
    private const int RowsAtOnce = 16;

    private static readonly (int X, int Z)[] Sides = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    /// <summary>Each core's own, used again for all of its stripes.</summary>
    [ThreadStatic]
    private static Solids? _solids;

    private readonly Vector3 _corner;
    private readonly float _cell;
    private readonly int _width;
    private readonly int _depth;

    /// <summary>Radius, or what no wall between the middles of two squares escapes.</summary>
    private readonly float _reach;

    /// <summary>Number of the first floor of each square, and after the last one their count.</summary>
    private readonly int[] _first;
    private readonly float[] _heights;
    private readonly int[] _cells;

    /// <summary>For each floor those on its four sides, or -1.</summary>
    private readonly int[] _links;

    /// <summary>Floors with the same number can be reached from each other.</summary>
    private readonly int[] _areas;

    /// <summary>Number of floors in each area, and how many make one that counts.</summary>
    private readonly List<int> _sizes = [0];
    private readonly int _least;

    /// <param name="old">Ground that nobody asks any more. Its memory is used again: it is large, and scenes change often.</param>
    public WalkGrid(Bounds bounds, List<StandingSolid> parts, WalkGrid? old)
    {
        _corner = bounds.Min;
        var size = bounds.Size;
        _cell = MathF.Max(SmallestCell, MathF.Sqrt(size.X * size.Z / MostCells));
        _width = Math.Max(1, (int)MathF.Ceiling(size.X / _cell));
        _depth = Math.Max(1, (int)MathF.Ceiling(size.Z / _cell));
        _reach = MathF.Max(Radius, (_cell / 2) + 0.01f);
        _first = Room(old?._first, (_width * _depth) + 1);
        var stripes = new List<float>[(_depth + RowsAtOnce - 1) / RowsAtOnce];
        Parallel.For(0, stripes.Length, stripe =>
        {
            var solids = _solids ??= new Solids();
            solids.Begin(stripe * RowsAtOnce, Math.Min(_depth, (stripe + 1) * RowsAtOnce), _width);
            foreach (var part in parts) AddSolid(solids, part, bounds);
            stripes[stripe] = FindFloors(solids);
        });
        Count = stripes.Sum(static heights => heights.Count);
        _heights = Room(old?._heights, Count);
        _cells = Room(old?._cells, Count);
        Join(stripes);
        _links = Room(old?._links, Count * Sides.Length);
        _areas = Room(old?._areas, Count);
        _areas.AsSpan(0, Count).Clear();
        for (var floor = 0; floor < Count; floor++)
            for (var side = 0; side < Sides.Length; side++) _links[(floor * Sides.Length) + side] = Beside(floor, side);
        FindAreas();
        _least = Math.Min(_sizes.Max(), (int)(SmallestArea / (_cell * _cell)));
    }

    /// <summary>Number of floors; the arrays may be longer.</summary>
    public int Count { get; }

    public float Cell => _cell;

    public int Link(int floor, int side) => _links[(floor * Sides.Length) + side];

    public bool AreJoined(int a, int b) => _areas[a] == _areas[b];

    /// <summary>The point itself, or the nearest above the squares if it lies beside them.</summary>
    public Vector3 Inside(Vector3 point) => point with
    {
        X = Math.Clamp(point.X, _corner.X + 0.01f, _corner.X + (_width * _cell) - 0.01f),
        Z = Math.Clamp(point.Z, _corner.Z + 0.01f, _corner.Z + (_depth * _cell) - 0.01f),
    };

    /// <summary>True if two points lie beyond the same edge of the squares, by how far they are from <see cref="Inside"/>.</summary>
    public static bool AreBeside(Vector3 over, Vector3 otherOver) => over.X * otherOver.X > 0 || over.Z * otherOver.Z > 0;

    /// <summary>The middle of a floor's square.</summary>
    public Vector3 Place(int floor)
    {
        var (x, z) = (_cells[floor] % _width, _cells[floor] / _width);
        return new Vector3(_corner.X + ((x + 0.5f) * _cell), _heights[floor], _corner.Z + ((z + 0.5f) * _cell));
    }

    /// <summary>The floor nearest to a point within a distance, or -1.</summary>
    public int Nearest(Vector3 point, float distance)
    {
        var (middleX, middleZ) = CellOf(point);
        var found = -1;
        var best = distance * distance;
        var rings = (int)MathF.Ceiling(distance / _cell) + 1;
        for (var ring = 0; ring <= rings; ring++)
        {
            // Whatever lies farther out is farther away than this.
            var least = MathF.Max(0, (ring - 1) * _cell);
            if (found >= 0 && least * least > best) break;
            for (var z = middleZ - ring; z <= middleZ + ring; z++)
            {
                var step = Math.Abs(z - middleZ) == ring || ring == 0 ? 1 : ring * 2;
                for (var x = middleX - ring; x <= middleX + ring; x += step) Look(x, z);
            }
        }

        return found;

        void Look(int x, int z)
        {
            if ((uint)x >= (uint)_width || (uint)z >= (uint)_depth) return;
            var cell = (z * _width) + x;
            for (var floor = _first[cell]; floor < _first[cell + 1]; floor++)
            {
                if (_sizes[_areas[floor]] < _least) continue;
                var apart = Vector3.DistanceSquared(point, Within(floor, point));
                if (apart > best || (apart == best && found >= 0)) continue;
                (found, best) = (floor, apart);
            }
        }
    }

    /// <summary>The point of a floor that is nearest to another point. Towards a side without a neighbour a body gets only as far as the middle.</summary>
    public Vector3 Within(int floor, Vector3 point)
    {
        var middle = Place(floor);
        var half = _cell * 0.499f;
        return new Vector3(
            Math.Clamp(point.X, middle.X - Room(2), middle.X + Room(0)), _heights[floor], Math.Clamp(point.Z, middle.Z - Room(3), middle.Z + Room(1)));

        float Room(int side) => Link(floor, side) < 0 ? 0 : half;
    }

    /// <summary>True if one can walk straight from a point of one floor to a point of another.</summary>
    public bool Sees(int floor, Vector3 from, int goal, Vector3 to)
    {
        var (x, z) = CellOf(from);
        var (goalX, goalZ) = CellOf(to);
        var way = to - from;
        var (sideX, sideZ) = (way.X > 0 ? 0 : 2, way.Z > 0 ? 1 : 3);
        var (stepX, stepZ) = (_cell / MathF.Abs(way.X), _cell / MathF.Abs(way.Z));
        var nextX = Next(from.X - _corner.X, way.X);
        var nextZ = Next(from.Z - _corner.Z, way.Z);
        for (var left = Math.Abs(goalX - x) + Math.Abs(goalZ - z); left > 0; left--)
        {
            if (nextX < nextZ)
            {
                floor = Link(floor, sideX);
                nextX += stepX;
            }
            else
            {
                floor = Link(floor, sideZ);
                nextZ += stepZ;
            }

            if (floor < 0) return false;
        }

        return floor == goal;

        // The share of the way at which it comes to the next line between squares.
        float Next(float at, float along)
        {
            if (along == 0) return float.PositiveInfinity;
            var cell = MathF.Floor(at / _cell);
            return ((along > 0 ? cell + 1 : cell) * _cell - at) / along;
        }
    }

    private (int X, int Z) CellOf(Vector3 point) =>
        ((int)MathF.Floor((point.X - _corner.X) / _cell), (int)MathF.Floor((point.Z - _corner.Z) / _cell));

    /// <summary>Writes down between which heights a part fills each square below and above it.</summary>
    private void AddSolid(Solids solids, in StandingSolid part, Bounds bounds)
    {
        var (low, high) = (part.Bounds.Min, part.Bounds.Max);
        if (low.Y > bounds.Max.Y || high.Y < bounds.Min.Y) return;
        var reach = new Vector3(_reach, 0, _reach);
        var ((fromX, fromZ), (toX, toZ)) = (CellOf(low - reach), CellOf(high + reach));
        (fromX, fromZ) = (Math.Max(0, fromX), Math.Max(solids.FirstRow, fromZ));
        (toX, toZ) = (Math.Min(_width - 1, toX), Math.Min(solids.EndRow - 1, toZ));
        if (part.Covers(out var middle, out var half, out var side))
        {
            AddBox();
            return;
        }

        for (var z = fromZ; z <= toZ; z++)
        {
            for (var x = fromX; x <= toX; x++)
            {
                var at = new Vector3(_corner.X + ((x + 0.5f) * _cell), 0, _corner.Z + ((z + 0.5f) * _cell));
                var cell = (z * _width) + x;
                if (Cut(part, at, low.Y, high.Y, out var bottom, out var top, out var isFlat))
                {
                    solids.Add(cell, bottom, top, isFlat);
                    continue;
                }

                // Beside it a body would touch it.
                for (var i = 0; i < Sides.Length * 2; i++)
                {
                    var (sideX, sideZ) = Sides[i / 2];
                    if (!Cut(part, at + (new Vector3(sideX, 0, sideZ) * (_reach * (i % 2 == 0 ? 1 : 0.5f))), low.Y, high.Y, out bottom, out top, out _)) continue;
                    solids.Add(cell, bottom, top, null);
                    break;
                }
            }
        }

        // Most things are boxes, and for them the distance is known: no wall is too thin, and a level is ready soon.
        void AddBox()
        {
            for (var z = fromZ; z <= toZ; z++)
            {
                for (var x = fromX; x <= toX; x++)
                {
                    var away = new Vector2(_corner.X + ((x + 0.5f) * _cell) - middle.X, _corner.Z + ((z + 0.5f) * _cell) - middle.Z);
                    var over = new Vector2(
                        MathF.Max(0, MathF.Abs(Vector2.Dot(away, side)) - half.X),
                        MathF.Max(0, MathF.Abs((away.X * side.Y) - (away.Y * side.X)) - half.Z));
                    if (over == Vector2.Zero) solids.Add((z * _width) + x, middle.Y - half.Y, middle.Y + half.Y, true);
                    else if (over.LengthSquared() < _reach * _reach) solids.Add((z * _width) + x, middle.Y - half.Y, middle.Y + half.Y, null);
                }
            }
        }
    }

    /// <summary>Where an upright line enters and leaves a part, and whether one can stand on it there.</summary>
    private static bool Cut(in StandingSolid part, Vector3 at, float low, float high, out float bottom, out float top, out bool isFlat)
    {
        (bottom, top, isFlat) = (low, high, false);
        if (!part.RayCast(at with { Y = high + 1 }, -Vector3.UnitY, out var normal, out var depth)) return false;
        top = high + 1 - depth;
        isFlat = normal.Y >= Steepest;
        if (part.RayCast(at with { Y = low - 1 }, Vector3.UnitY, out _, out var rise)) bottom = low - 1 + rise;
        return true;
    }

    /// <summary>The heights of the floors in a stripe; they are counted from its own first one.</summary>
    private List<float> FindFloors(Solids solids)
    {
        var heights = new List<float>(solids.CellCount);
        for (var cell = solids.FirstCell; cell < solids.FirstCell + solids.CellCount; cell++)
        {
            _first[cell] = heights.Count;
            for (var solid = solids.First(cell); solid >= 0; solid = solids[solid].Next)
                if (solids[solid].IsFlat == true && solids.IsFree(cell, solids[solid].Top)) heights.Add(solids[solid].Top);
        }

        return heights;
    }

    private static T[] Room<T>(T[]? old, int length) => old?.Length >= length ? old : new T[length];

    /// <summary>Puts the stripes one behind the other.</summary>
    private void Join(List<float>[] stripes)
    {
        var (cell, floor) = (0, 0);
        foreach (var heights in stripes)
        {
            heights.CopyTo(_heights, floor);
            for (var end = Math.Min(cell + (RowsAtOnce * _width), _width * _depth); cell < end; cell++) _first[cell] += floor;
            floor += heights.Count;
        }

        _first[cell] = Count;
        for (cell = 0; cell < _width * _depth; cell++) _cells.AsSpan(_first[cell], _first[cell + 1] - _first[cell]).Fill(cell);
    }

    private int Beside(int floor, int side)
    {
        var (x, z) = (_cells[floor] % _width + Sides[side].X, _cells[floor] / _width + Sides[side].Z);
        if ((uint)x >= (uint)_width || (uint)z >= (uint)_depth) return -1;
        var cell = (z * _width) + x;
        for (var other = _first[cell]; other < _first[cell + 1]; other++)
            if (MathF.Abs(_heights[other] - _heights[floor]) <= HighestStep * MathF.Max(1, _cell / SmallestCell)) return other;
        return -1;
    }

    private void FindAreas()
    {
        var next = new Stack<int>();
        var area = 0;
        for (var start = 0; start < Count; start++)
        {
            if (_areas[start] != 0) continue;
            _areas[start] = ++area;
            _sizes.Add(0);
            next.Push(start);
            while (next.TryPop(out var floor))
            {
                _sizes[area]++;
                for (var side = 0; side < Sides.Length; side++)
                {
                    if (Link(floor, side) is not (>= 0 and var other) || _areas[other] != 0) continue;
                    _areas[other] = area;
                    next.Push(other);
                }
            }
        }
    }

    /// <summary>What fills the squares of some rows, while the floors are looked for.</summary>
    private sealed class Solids
    {
        private readonly List<Solid> _all = [];
        private int[] _first = [];

        /// <summary>Takes other rows, all of them empty.</summary>
        public void Begin(int firstRow, int endRow, int width)
        {
            (FirstRow, EndRow, FirstCell, CellCount) = (firstRow, endRow, firstRow * width, (endRow - firstRow) * width);
            _first = Room(_first, CellCount);
            _first.AsSpan(0, CellCount).Fill(-1);
            _all.Clear();
        }

        /// <param name="IsFlat">Null if it only stands in the way, because it is beside the middle of the square.</param>
        public readonly record struct Solid(float Bottom, float Top, bool? IsFlat, int Next);

        public int FirstRow { get; private set; }
        public int EndRow { get; private set; }
        public int FirstCell { get; private set; }
        public int CellCount { get; private set; }

        public ref readonly Solid this[int solid] => ref CollectionsMarshal.AsSpan(_all)[solid];

        public int First(int cell) => _first[cell - FirstCell];

        public void Add(int cell, float bottom, float top, bool? isFlat)
        {
            _all.Add(new Solid(bottom, top, isFlat, First(cell)));
            _first[cell - FirstCell] = _all.Count - 1;
        }

        /// <summary>True if nothing fills the room that a body needs on a floor.</summary>
        public bool IsFree(int cell, float floor)
        {
            for (var solid = First(cell); solid >= 0; solid = this[solid].Next)
            {
                // A low kerb beside the square is stepped over; what lies on the floor itself covers it.
                var least = this[solid].IsFlat == null ? HighestStep : 0.01f;
                if (this[solid].Top > floor + least && this[solid].Bottom < floor + Headroom) return false;
            }

            return true;
        }
    }
}
