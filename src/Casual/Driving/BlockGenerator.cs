using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>
/// Lays road blocks one behind the other and joins their waypoints into one way. A block has the children "MainWay" and
/// "end_point".
/// </summary>
public class BlockGenerator : VelmoreBase
{
    public Template[] blocks = [];
    public Template? startBlock;
    public Template? endBlock;

    /// <summary>How many blocks lie between the two ends.</summary>
    public Clamper count = new(3, 3, 5);

    public Transform? parent;
    public Way? mainWay;

    /// <summary>The blocks in the order of the road.</summary>
    public List<SceneObject> instantiated = [];

    private Transform Parent => parent ??= Transform;

    /// <summary>Proposes a road: other blocks, in a random order.</summary>
    public void Construct()
    {
        foreach (var block in instantiated) block.Destroy();
        instantiated.Clear();
        var points = new List<Transform>();
        var end = Create(startBlock, Vector3.Zero, points);
        var middle = count.RandomValue();
        for (var i = 0; i < middle; i++) end = Create(blocks.RandomElement(), end, points);
        Create(endBlock, end, points);
        mainWay?.SetWaypoints(points);
    }

    /// <summary>Lays the present blocks anew.</summary>
    public void Recalculate()
    {
        var points = new List<Transform>();
        var end = Vector3.Zero;
        foreach (var block in instantiated) end = Set(block, end, points);
        mainWay?.SetWaypoints(points);
    }

    public Vector3 Create(Template? template, Vector3 position, List<Transform> points)
    {
        if (template?.Create(Parent.Object) is not { } block) return position;
        instantiated.Add(block);
        return Set(block, position, points);
    }

    /// <summary>Puts a block at a place and tells where the next one begins.</summary>
    public Vector3 Set(SceneObject block, Vector3 position, List<Transform> points)
    {
        block.SetParent(Parent.Object);
        block.Transform.Position = position;
        // Both have noted where they were when the block was made.
        foreach (var point in block.GetComponentsInChildren<Waypoint>(includeInactive: true)) point.Position = point.Transform.Position;
        foreach (var spawn in block.GetComponentsInChildren<Spawn>(includeInactive: true)) spawn.Position = spawn.Transform.Position;
        if (block.Find("MainWay") is { } way) points.AddRange(way.Children.Select(static child => child.Transform));
        else Log.Error("Main Way parent is NULL", this);
        return block.Find("end_point")?.Transform.Position ?? position;
    }

    /// <summary>A road is kept as a level's file.</summary>
    public void Save() { }
}
