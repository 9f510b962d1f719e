using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

public interface IExplosionSystem
{
    /// <summary>Takes a point, the settings, and two numbers: who did it and his team.</summary>
    void Explosion(params object?[] parameters);
}

/// <summary>Turns explosions into hits on everything around. The blast takes its time to the farther ones and hits all alike.</summary>
public class ExplosionSystem : StaticBehaviour, IExplosionSystem
{
    private const float BlastSpeed = 100;

    /// <summary>What an explosion reaches.</summary>
    public LayerMask mask;

    private readonly List<Collider> _found = [];

    public override StaticType StaticType => StaticType.ExplosionSystem;

    public void Explosion(params object?[] parameters)
    {
        ExplosionProcess(parameters);
        Event(Message.Explosion, parameters);
    }

    public void ExplosionProcess(object?[] parameters)
    {
        var (point, settings) = (parameters.Get<Vector3>(), parameters.Get<Settings>() ?? new Settings());
        var (performerId, team) = (parameters.Int(), parameters.Get<int>(1));
        World.Physics.Overlap(point, settings[SettingName.Radius].current, _found, mask);
        // The same grenade always does the same: of each body, the nearest part is hit. Heads count tenfold for good aim, not for a blast.
        var nearest = _found.OrderBy(static collider => collider is SphereCollider).ThenBy(collider => Vector3.DistanceSquared(collider.Transform.Position, point)).ToArray();
        var targets = new HashSet<ICollider>();
        foreach (var collider in nearest)
            if (CollidersContainer?.GetCollider(collider) is { } owner && targets.Add(owner)) StartRoutine(Hit(performerId, point, owner, BodyOf(owner, collider), settings, team));
        Log.Info($"[Explosion process]: {targets.Count}; {settings}", this);
    }

    /// <summary>Whoever has only his head in reach is hit as if it were the rest of him.</summary>
    private static Collider BodyOf(ICollider owner, Collider part) =>
        part is SphereCollider && owner is HitPointsSystem unit ? unit.colliders.FirstOrDefault(static other => other is not SphereCollider, part) : part;

    private IEnumerator Hit(int performerId, Vector3 point, ICollider target, Collider collider, Settings settings, int team)
    {
        Log.Info($"{performerId}; {point}; {target.Name}; {collider.GetName()}; {settings}; {team}", this);
        yield return new WaitSeconds(Vector3.Distance(point, collider.Transform.Position) / BlastSpeed);
        if (collider.Exists() && target is not Component { IsDestroyed: true }) target.Process(performerId, collider, settings, point, team);
    }
}
