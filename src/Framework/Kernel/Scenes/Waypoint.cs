using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A point of a <see cref="Way"/>.</summary>
public class Waypoint : Component
{
    public int index = -1;
    public WaypointType type;

    /// <summary>How near counts as arrived.</summary>
    public float radius = 5f;

    public int Index { get => index; set => index = value; }
    public WaypointType Type => type;
    public float Radius => radius;

    /// <summary>Where the point stood in the world when it was created; it does not follow later moves.</summary>
    public Vector3 Position { get; set; }

    protected override void OnCreate() => Position = Transform.Position;
}
