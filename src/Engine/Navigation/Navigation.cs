using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Finds ways on foot round what stands still. Other threads look at the ground after <see cref="Prepare"/>, or else when the
/// first way of a scene is wanted, and again after <see cref="Bake"/>; whoever asks for a way earlier waits for them.
/// </summary>
public sealed class Navigation
{
    /// <summary>How far start and goal may lie off the ground on which one can walk.</summary>
    private const float Slack = 2;

    /// <summary>Ground of more than this length to both sides is open land, of which only what lies around things is looked at.</summary>
    private const float OpenLand = 100;
    private const float Margin = 15;

    /// <summary>Above 1 the search runs to the goal more eagerly; the way is a little longer at times.</summary>
    private const float Haste = 1.2f;

    private readonly World _world;
    private readonly PriorityQueue<int, float> _open = new();
    private readonly List<int> _steps = [];
    private readonly List<Vector3> _corners = [];
    private Task<(WalkGrid Grid, Node[] Nodes)>? _ground;

    /// <summary>The ground that was in use before: its memory holds the next one.</summary>
    private (WalkGrid? Grid, Node[] Nodes) _spare = (null, []);
    private Bounds _land;
    private Node[] _nodes = [];
    private int _search;

    internal Navigation(World world)
    {
        _world = world;
        world.Scenes.Loaded += _ => Forget();
    }

    private struct Node
    {
        /// <summary>The search that wrote this.</summary>
        public int Search;
        public int Before;
        public float Cost;
        public bool IsDone;
    }

    /// <summary>
    /// Looks at the ground again, because something that stands still has come or gone. Without bounds all of it counts.
    /// </summary>
    public void Bake(Bounds? bounds = null)
    {
        WorkLog.Begin();
        _world.Physics.Sync();
        var still = new List<Collider>();
        foreach (var root in _world.Roots)
            still.AddRange(root.GetComponentsInChildren<Collider>().Where(static c => c is { IsTrigger: false, IsActive: true, Rigid: not null, Holder: null }));
        _land = bounds ?? Join(still);
        var squares = bounds ?? Around(still);
        var solids = new List<StandingSolid>(still.Count);
        foreach (var collider in still)
            foreach (var part in collider.Parts) solids.Add(new StandingSolid(part));
        Forget();
        var (oldGrid, nodes) = _spare;
        _spare = (null, []);
        _ground = Task.Run(() =>
        {
            var grid = new WalkGrid(squares, solids, oldGrid);
            return (grid, nodes.Length < grid.Count ? new Node[grid.Count] : nodes);
        });
        WorkLog.End("collects what stands in", _world.Scenes.ActivePath);
    }

    private void Forget()
    {
        if (_ground is { IsCompletedSuccessfully: true }) _spare = _ground.Result;
        _ground = null;
    }

    /// <summary>Has the ground looked at unless that is done; for the time in which a level loads.</summary>
    public void Prepare()
    {
        if (_ground == null) Bake();
    }

    /// <summary>The way between two points with its corners, start and end included; false if there is none.</summary>
    public bool Path(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        var grid = Grid();
        var (first, last) = (Inside(grid, from), Inside(grid, to));
        var (start, goal) = (grid.Nearest(first, Slack), grid.Nearest(last, Slack));
        if (start < 0 || goal < 0 || !grid.AreJoined(start, goal)) return false;
        corners.Add(from);
        if (WalkGrid.AreBeside(from - first, to - last))
        {
            corners.Add(to);
            return true;
        }

        if (first != from) corners.Add(first);
        var (begin, end) = (grid.Within(start, first), grid.Within(goal, last));
        if (!grid.Sees(start, begin, goal, end))
        {
            Search(grid, start, goal);
            Straighten(grid, begin, end, corners);
        }

        if (last != to) corners.Add(last);
        corners.Add(to);
        return true;
    }

    /// <summary>The first corners of the way, as many as the buffer holds; the number of them, 0 when there is no way.</summary>
    public int Corners(Vector3 from, Vector3 to, Vector3[] buffer)
    {
        Path(from, to, _corners);
        var count = Math.Min(_corners.Count, buffer.Length);
        _corners.CopyTo(0, buffer, 0, count);
        return count;
    }

    /// <summary>The walkable point nearest to another, if there is one within the distance.</summary>
    public bool Nearest(Vector3 point, out Vector3 walkable, float distance = 5)
    {
        var grid = Grid();
        var inside = Inside(grid, point);
        var floor = grid.Nearest(inside, distance);
        walkable = floor < 0 ? point : grid.Within(floor, inside);
        // Beside the squares lies open land, on which one can stand anywhere.
        if (floor >= 0 && inside != point) walkable = point with { Y = walkable.Y };
        return floor >= 0;
    }

    /// <summary>The nearest point above the squares, for one on the open land beside them.</summary>
    private Vector3 Inside(WalkGrid grid, Vector3 point) => _land.Contains(point with { Y = _land.Min.Y }) ? grid.Inside(point) : point;

    private WalkGrid Grid()
    {
        Prepare();
        if (!_ground!.IsCompleted)
        {
            WorkLog.Begin();
            _ground.Wait();
            WorkLog.End("waits for the ground of", _world.Scenes.ActivePath);
        }

        (var grid, _nodes) = _ground.Result;
        return grid;
    }

    /// <summary>Where things stand, with some land around them.</summary>
    private Bounds Around(List<Collider> colliders)
    {
        var things = colliders.FindAll(static collider => collider.Bounds.Size is not { X: >= OpenLand, Z: >= OpenLand });
        if (things.Count == 0) return _land;
        var (found, margin) = (Join(things), new Vector3(Margin, 0, Margin));
        return new Bounds(Vector3.Max(_land.Min, found.Min - margin) with { Y = _land.Min.Y }, Vector3.Min(_land.Max, found.Max + margin) with { Y = _land.Max.Y });
    }

    private static Bounds Join(List<Collider> colliders)
    {
        if (colliders.Count == 0) return default;
        var all = colliders[0].Bounds;
        foreach (var collider in colliders)
        {
            var own = collider.Bounds;
            all = new Bounds(Vector3.Min(all.Min, own.Min), Vector3.Max(all.Max, own.Max));
        }

        return all;
    }

    /// <summary>Leaves the floors from start to goal in the list of steps.</summary>
    private void Search(WalkGrid grid, int start, int goal)
    {
        _search++;
        _open.Clear();
        var end = grid.Place(goal);
        _nodes[start] = new Node { Search = _search, Before = -1 };
        _open.Enqueue(start, 0);
        while (_open.TryDequeue(out var floor, out _) && floor != goal)
        {
            if (_nodes[floor].IsDone) continue;
            _nodes[floor].IsDone = true;
            for (var side = 0; side < 4; side++)
            {
                var next = grid.Link(floor, side);
                if (next < 0) continue;
                Try(floor, next, 1);

                // Aslant only where both ways round the corner are free.
                var turn = (side + 1) % 4;
                var other = grid.Link(floor, turn);
                if (other >= 0 && grid.Link(next, turn) is >= 0 and var aslant && grid.Link(other, side) == aslant) Try(floor, aslant, 1.4142f);
            }
        }

        _steps.Clear();
        for (var floor = goal; floor >= 0; floor = _nodes[floor].Before) _steps.Add(floor);
        _steps.Reverse();

        void Try(int from, int to, float length)
        {
            ref var node = ref _nodes[to];
            var cost = _nodes[from].Cost + length;
            if (node.Search == _search && (node.IsDone || node.Cost <= cost)) return;
            node = new Node { Search = _search, Before = from, Cost = cost };
            var way = Vector3.Abs(grid.Place(to) - end) / grid.Cell;
            _open.Enqueue(to, cost + (Haste * (MathF.Max(way.X, way.Z) + (0.4142f * MathF.Min(way.X, way.Z)))));
        }
    }

    /// <summary>Keeps only the steps at which one has to turn.</summary>
    private void Straighten(WalkGrid grid, Vector3 from, Vector3 to, List<Vector3> corners)
    {
        var (floor, place) = (_steps[0], from);
        for (var i = 1; i < _steps.Count; i++)
        {
            var next = i == _steps.Count - 1 ? to : grid.Place(_steps[i]);
            if (i == 1 || grid.Sees(floor, place, _steps[i], next)) continue;
            (floor, place) = (_steps[i - 1], grid.Place(_steps[i - 1]));
            corners.Add(place);
        }
    }
}
