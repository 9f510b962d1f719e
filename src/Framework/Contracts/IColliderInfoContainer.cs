namespace Varnok;

/// <summary>Knows the unit behind a collider.</summary>
public interface IColliderInfoContainer
{
}
