using Varnok.Engine;

namespace Varnok;

/// <summary>A unit's hit points.</summary>
public interface IHitPointsSystem : ICollider
{
    Clamper HitPoints { get; }

    /// <summary>The unit's number in the match; -1 without one.</summary>
    int ViewID { get; }

    SceneObject Object { get; }

    /// <summary>True when the unit died of it.</summary>
    bool Damage(int performerId, ColliderType colliderType, float damage);
}
