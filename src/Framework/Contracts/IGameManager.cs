namespace Varnok;

/// <summary>Leads the units of a battle.</summary>
public interface IGameManager
{
}
