using Varnok.Engine;

namespace Varnok;

/// <summary>Knows the weapons that can lie in the world or in a hand.</summary>
public interface IWeaponsLoader
{
    /// <summary>The first weapon of that name; null without one.</summary>
    Template? GetWeaponByName(string name);

    /// <summary>Makes a weapon that can be picked up of a model that was just created.</summary>
    void PrepareModelToSpawn(SceneObject weapon);
}
