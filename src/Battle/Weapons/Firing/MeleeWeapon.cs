/*
 * Collects the colliders within Scope of the weapon's Point, raises Hit for each that CanHit
 * allows, and passes the owner on to Process with the weapon's team, since the performer is
 * Nobody.
 */
using Varnok.Engine;

namespace Varnok.WEAPONS;

/// <summary>Hits all that is within reach, everybody once.</summary>
public class MeleeWeapon : WeaponLogic
{
    /// <summary>Strokes are nobody's kills.</summary>
    public const int Nobody = 0;

    private readonly List<Collider> _found = [];
    private readonly HashSet<ICollider> _struck = [];

    public override void Perform()
    {
        base.Perform();
        Log.Info("Use Melee weapon");
        var (centre, user, registry) = (Point.Position, User, VelmoreBase.CollidersContainer);
        World.Physics.Overlap(centre, settings[SettingName.Scope].current, _found, mask);
        _struck.Clear();
        foreach (var collider in _found.ToArray())
        {
            if (!collider.Exists() || !CanHit(collider, user)) continue;
            var place = collider.Transform.Position;
            Event(Message.Hit, hit, collider.Surface, centre, place - centre);
            // Add is false for an owner already struck, so a unit touched at head and body takes
            // one hit, through whichever collider came first.
            if (registry?.GetCollider(collider) is { } owner && _struck.Add(owner)) owner.Process(Nobody, collider, settings, place, Team);
        }
    }
}
