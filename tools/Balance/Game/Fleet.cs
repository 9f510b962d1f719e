/*
 * Keeps one ship in the scene for each slot whose unit is busy. The constructor lays a lane from 0
 * to 930, listens for changes of the slots and compares once by hand for ships already at sea.
 * From then on each change creates or destroys ships until scene and slots agree again.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.Balance;

/// <summary>The ships at sea, each on a lane as long as that of the real bay.</summary>
public sealed class Fleet
{
    /// <summary>Reference pixels that a ship sails between two payments.</summary>
    private const float Lane = 930;

    private readonly Dictionary<DataSlot, ItemUnitSpawnSarvanes> _ships = [];
    private readonly DataSlots _slots;
    private readonly Way _way;

    public Fleet(DataSlots slots)
    {
        _slots = slots;
        var way = new SceneObject("Way");
        _way = way.AddComponent<Way>();
        Point(way, WaypointType.Start, 0);
        Point(way, WaypointType.Finish, Lane);
        slots.OnChangedCollection += Update;
        Update();
    }

    /// <summary>A press on the ship that earns most.</summary>
    public void Hurry()
    {
        // MaxBy throws on an empty dictionary, as its pairs are values and cannot be null.
        if (_ships.Count == 0) return;
        var input = World.Current.Input;
        input.SetPointer(0, true);
        _ships.MaxBy(static pair => pair.Key.DataUnit?.Level ?? 0).Value.OnAccelerate();
        input.SetPointer(0, false);
    }

    private static void Point(SceneObject way, WaypointType type, float place)
    {
        var point = new SceneObject($"{type}", way);
        point.Transform.LocalPosition = new Vector3(place, 0, 0);
        // The point is already a child of the way here, so the start gets index 0 and the finish
        // 1.
        point.AddComponent<Waypoint>(made => (made.type, made.index) = (type, way.Children.Length - 1));
    }

    private void Update()
    {
        foreach (var slot in _slots.All.ToArray())
        {
            var sails = slot is { UnitId.Length: > 0, State: UnitState.Busy };
            // Only a slot whose state differs from the dictionary needs work, so repeated calls
            // change nothing.
            if (sails == _ships.ContainsKey(slot)) continue;
            if (sails)
            {
                var ship = new SceneObject("Ship", rect: true).AddComponent<ItemUnitSpawnSarvanes>();
                // Entered before Initialize, so that a change raised in there would find the slot
                // already served.
                _ships[slot] = ship;
                ship.Initialize(_way, slot, true);
            }
            else if (_ships.Remove(slot, out var back))
            {
                back.DestroySelf();
            }
        }
    }
}
