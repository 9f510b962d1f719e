namespace Varnok;

/// <summary>Knows whom a collider belongs to.</summary>
public interface ICollidersContainer
{
}
