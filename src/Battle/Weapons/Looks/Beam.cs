using System.Numerics;
using Varnok.Engine;

namespace Varnok.EFFECTS;

/// <summary>A ray of light that is there while the fire button is held, and a mark where it ends.</summary>
public class Beam : ObjectActivator
{
    private const float Longest = 50;

    /// <summary>Its second point follows what is ahead.</summary>
    public LineRenderer? line;

    /// <summary>Where the light comes from.</summary>
    public Transform? origin;

    public LayerMask mask;

    /// <summary>Shown where the ray ends.</summary>
    public Transform? impact;

    /// <summary>How fast its picture runs along.</summary>
    public float speed = 6;

    protected override void OnFrame()
    {
        if (line == null) return;
        var from = origin ?? Transform;
        line.Offset -= World.Time.Delta * speed;
        var length = World.Physics.Ray(from.Position, from.Forward, out var hit, Longest, mask, triggers: false) ? hit.Distance : Longest;
        var end = new Vector3(0, 0, length);
        line.Points = [Vector3.Zero, end];
        impact?.LocalPosition = end;
    }
}
