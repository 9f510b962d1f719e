using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>An ordered set of points in a scene: the loop of the ships, a patrol, a lane.</summary>
public class Way : Component
{
    private Waypoint[]? _waypoints;

    public PatrolMode mode = PatrolMode.PingPong;

    public PatrolMode Mode => mode;

    /// <summary>The waypoints on this object and below. Where there are none, the children become the waypoints.</summary>
    public Waypoint[] Waypoints
    {
        get
        {
            if (_waypoints is { Length: > 0 }) return _waypoints;
            _waypoints = [.. Object.GetComponentsInChildren<Waypoint>()];
            if (_waypoints.Length == 0) SetWaypoints([.. Object.Children.Select(static child => child.Transform)]);
            return _waypoints;
        }
    }

    /// <summary>Makes these points the way and numbers them from 0.</summary>
    public void SetWaypoints(List<Transform> points)
    {
        _waypoints = [.. points.Select(static point => point.Object.GetOrAdd<Waypoint>())];
        for (var i = 0; i < _waypoints.Length; i++) _waypoints[i].Index = i;
    }

    /// <summary>The nearest waypoint; of several equally near ones the first.</summary>
    public Waypoint? GetNear(Vector3 position)
    {
        Waypoint? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var waypoint in Waypoints)
        {
            var distance = Vector3.DistanceSquared(waypoint.Position, position);
            if (nearest != null && distance >= least) continue;
            nearest = waypoint;
            least = distance;
        }

        return nearest;
    }

    public int GetNearIndex(Vector3 position) => GetNear(position)?.Index ?? 0;

    public Waypoint? GetByType(WaypointType type) => Array.Find(Waypoints, waypoint => waypoint.Type == type);

    public override string ToString() => $"{Object.Name}({Waypoints.Length})";
}
