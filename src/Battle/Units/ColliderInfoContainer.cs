/*
 * Maps colliders to the infos registered for them, while the members about collidables do nothing
 * and find nothing. ColliderInfo registers itself in Init.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Finds the object behind a touched collider. It stands in for the weapons' container in games without shots.</summary>
public class ColliderInfoContainer : StaticBehaviour, IColliderInfoContainer, ICollidersContainer
{
    private readonly Dictionary<Collider, IColliderInfo> _infos = [];

    public override StaticType StaticType => StaticType.CollidersContainer;

    public void Register(IColliderInfo info)
    {
        if (info.Collider != null) _infos[info.Collider] = info;
    }

    public void UnRegister(IColliderInfo info)
    {
        // Goes by the collider the info has now, so it must be called before that changes, as the
        // setter of ColliderInfo.Collider does.
        if (info.Collider != null) _infos.Remove(info.Collider);
    }

    public IColliderInfo? GetInfo(Collider collider) => _infos.GetValueOrDefault(collider);

    public void AddCollidable(Collider[] colliders, ICollider owner) { }

    public void AddCollidable(Collider collider, ICollider owner) { }

    public void RemoveCollidable(Collider[] colliders) { }

    public ICollider? GetCollider(Collider collider) => null;
}
