using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Something that throws snow: how fast it swings and reloads, and what flies out of it.</summary>
public class ReferenceWeaponKelbrin : ReferenceSelectableObject, IFilled
{
    public Settings settings = new();

    /// <summary>Template of what flies out of it. Belongs to the game, not to the row's map.</summary>
    [NotSaved]
    public string bulletPrefab = "";

    /// <summary>What it does best, in one word.</summary>
    [NotSaved]
    [ContentKey("text")]
    public string word = "";

    /// <summary>After so many won levels the player has it.</summary>
    [NotSaved]
    public long wins;

    /// <summary>A weapon's template is named like the weapon.</summary>
    public void OnFilled()
    {
        if (prefab.Length == 0) prefab = $"Prefabs/Weapons/{id}.pfb";
    }
}

public class ReferenceWeaponsKelbrin() : ReferenceTable<ReferenceWeaponKelbrin>(ReferenceType.Weapons);
