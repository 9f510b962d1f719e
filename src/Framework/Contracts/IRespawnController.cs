namespace Varnok;

/// <summary>Knows where units appear.</summary>
public interface IRespawnController
{
}
