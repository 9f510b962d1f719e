using Varnok.Engine;

namespace Varnok;

/// <summary>Knows who takes the hits on a collider; the first registration counts.</summary>
public interface ICollidersContainer
{
    void AddCollidable(Collider[] colliders, ICollider owner);

    void AddCollidable(Collider collider, ICollider owner);

    void RemoveCollidable(Collider[] colliders);

    ICollider? GetCollider(Collider collider);
}
