/*
 * Keeps the points that Spawn components register on start and withdraw on destruction, listed by
 * the team they had when registered. GetPoint draws a free one at random and GetNear collects
 * those around a place; both go through Spawns, which logs an unknown team and gives null. Init
 * lays a grid of points of team -1, which enter the lists when their own start registers them.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Hands out spawn points that are free, and lays a grid of them over a level.</summary>
public class RespawnController : StaticBehaviour, IRespawnController
{
    private const int Tries = 100;

    /// <summary>Where units stand; the dead take no place.</summary>
    private static readonly string[] UnitLayers = ["Player", "Neutral", "Unit", "Unit_Enemy", "LocalPlayer", "RemotePlayer"];

    /// <summary>From one point of the grid to the next.</summary>
    public float step = 10;

    public Transform? startCorner;
    public Transform? endCorner;
    public Transform? spawnsRoot;

    private readonly Dictionary<int, List<Spawn>> _teams = [];
    /// <summary>
    /// One slot is enough: GetPoint and Place look only at the number of hits, not at what was met.
    /// </summary>
    private readonly Collider[] _met = new Collider[1];

    public override StaticType StaticType => StaticType.RespawnController;

    public void Register(Spawn spawn)
    {
        if (!_teams.TryGetValue(spawn.Team, out var spawns)) _teams[spawn.Team] = spawns = [];
        spawns.Add(spawn);
    }

    /// <summary>Its team may be another by now than the one that has it.</summary>
    public void UnRegister(Spawn spawn)
    {
        foreach (var spawns in _teams.Values)
            if (spawns.Remove(spawn)) return;
    }

    /// <summary>
    /// Null means that the team has no points, not that they are taken: after 100 occupied draws it
    /// gives a random one all the same.
    /// </summary>
    public Transform? GetPoint(int team, float checkDistance)
    {
        if (Spawns(team) is not { Count: > 0 } spawns) return null;
        var mask = World.Layers.Mask([.. UnitLayers.Where(World.Layers.Has)]);
        for (var i = 0; i < Tries; i++)
        {
            var point = spawns[World.Random.Range(0, spawns.Count)].Transform;
            if (World.Physics.Overlap(point.Position, checkDistance, _met, mask) == 0) return point;
        }

        return spawns[World.Random.Range(0, spawns.Count)].Transform;
    }

    /// <summary>
    /// Takes points in order of registration, not of distance, and stops once it has enough; the
    /// list is empty if none is close.
    /// </summary>
    public List<Transform>? GetNear(int team, Vector3 position, float radius, int count)
    {
        if (Spawns(team) is not { } spawns) return null;
        var near = new List<Transform>();
        foreach (var spawn in spawns)
        {
            if (Vector3.Distance(spawn.Position, position) < radius) near.Add(spawn.Transform);
            if (near.Count >= count) break;
        }

        return near;
    }

    /// <summary>Lays the grid anew between the two corners, wherever the ground is level and free.</summary>
    public void Init()
    {
        startCorner ??= Object.Find("Root/StartCorner")?.Transform;
        endCorner ??= Object.Find("Root/EndCorner")?.Transform;
        if (step <= 0 || startCorner == null || endCorner == null)
        {
            Log.Error("A grid of spawn points needs a step and two corners", this);
            return;
        }

        var root = (spawnsRoot ??= Object.Find("Root/Spawns")?.Transform ?? new SceneObject("Spawns").Transform).Object;
        root.SetParent(Object);
        foreach (var child in root.Children)
        {
            // Taken off the lists at once, so that GetPoint can't hand out a point of the old
            // grid. Inactive children lose their registration too, but stay in the scene.
            foreach (var old in child.GetComponentsInChildren<Spawn>()) UnRegister(old);
            if (child.ActiveSelf) child.Destroy();
        }

        var start = startCorner.Position;
        var way = endCorner.Position - start;
        // With a way of 35 and a step of 10, x runs from 0 to 3 and gives columns at 0, 10, 20 and
        // 30; the sign lets the end corner lie on either side.
        for (var x = 0; x <= (int)MathF.Abs(way.X / step); x++)
        {
            for (var z = 0; z <= (int)MathF.Abs(way.Z / step); z++)
                Place(start + new Vector3(step * x * MathF.Sign(way.X), 0, step * z * MathF.Sign(way.Z)), $"Spawn_{x}_{z}", root);
        }
    }

    private List<Spawn>? Spawns(int team)
    {
        if (_teams.TryGetValue(team, out var spawns)) return spawns;
        Log.Error($"Dictionary is not contain {team}", this);
        return null;
    }

    private void Place(Vector3 point, string name, SceneObject root)
    {
        // The ray reaches from 10 above the grid's height to 10 below it; ground more than 1 away
        // from that height is then refused.
        if (!World.Physics.Ray(point + new Vector3(0, 10, 0), -Vector3.UnitY, out var ground, 20, triggers: false)) return;
        if (MathF.Abs(ground.Point.Y - point.Y) > 1 || World.Physics.Overlap(point + new Vector3(0, 2.2f, 0), 2, _met) > 0) return;
        var item = new SceneObject(name, root);
        // Spawn copies its Position in OnCreate, so the object must be in place before the
        // component is added.
        item.Transform.Position = ground.Point + new Vector3(0, 0.1f, 0);
        item.AddComponent<Spawn>(static spawn => spawn.team = -1);
    }
}
