using Varnok.Engine;

namespace Varnok;

/// <summary>Knows the object behind a collider; the latest registration counts.</summary>
public interface IColliderInfoContainer
{
    void Register(IColliderInfo info);

    void UnRegister(IColliderInfo info);

    IColliderInfo? GetInfo(Collider collider);
}
