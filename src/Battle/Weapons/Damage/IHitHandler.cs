namespace Varnok;

/// <summary>A unit's own answer to hits, death and return: its hit points system subscribes the first one that it finds.</summary>
public interface IHitHandler : ISender, ISubscriber
{
}
