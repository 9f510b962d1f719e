using Varnok.Engine;

namespace Varnok;

/// <summary>Makes the units of a battle.</summary>
public interface IUnitsLoader
{
    /// <summary>A unit by its place in the list, ready to fight. It holds the named weapon, or the usual one.</summary>
    SceneObject? Create(int unitId, bool isMine, bool ai, string weapon = "");

    /// <summary>Takes the player's unit out of the world; the next visit to the lobby makes it anew.</summary>
    void RemoveUnit();
}
