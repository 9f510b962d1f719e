namespace Varnok;

/// <summary>Counts what happens in a battle.</summary>
public interface IStatistics
{
}
