using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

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
        line?.Offset -= World.Time.Delta * speed;
        var from = origin ?? Transform;
        // As the shots go: seen from behind, the hand holds the weapon a little askew.
        var way = Vector3.Normalize((weaponBehavior?.Weapon as RayWeapon)?.Way(from.Position) ?? from.Forward);
        var length = World.Physics.Ray(from.Position, way, out var hit, Longest, mask, triggers: false) ? hit.Distance : Longest;
        var end = from.Position + (way * length);
        // In the world, or each kick of the hand would swing the ray.
        line?.Points = [from.Position, end];
        impact?.Position = end;
    }
}
