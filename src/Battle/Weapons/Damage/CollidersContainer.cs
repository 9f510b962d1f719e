using Varnok.Engine;

namespace Varnok;

/// <summary>The registry of who takes the hits on which collider. A collider keeps its first owner until it is removed.</summary>
public class CollidersContainer : StaticBehaviour, ICollidersContainer
{
    private readonly Dictionary<Collider, ICollider> _collidableObjects = [];

    public override StaticType StaticType => StaticType.CollidersContainer;

    public void AddCollidable(Collider[] colliders, ICollider owner)
    {
        foreach (var collider in colliders) AddCollidable(collider, owner);
    }

    public void AddCollidable(Collider collider, ICollider owner) => _collidableObjects.TryAdd(collider, owner);

    public void RemoveCollidable(Collider[] colliders)
    {
        foreach (var collider in colliders) RemoveCollidable(collider);
    }

    public void RemoveCollidable(Collider collider) => _collidableObjects.Remove(collider);

    public ICollider? GetCollider(Collider collider) => _collidableObjects.GetValueOrDefault(collider);

    /// <summary>The next scene's registry may have taken the place already.</summary>
    public override void DeleteInstance()
    {
        if (StaticContainer.Get(StaticType) == this) base.DeleteInstance();
    }
}
