namespace Varnok;

/// <summary>The connection of a network match.</summary>
public interface IConnector
{
}
