namespace Varnok.KELBRIN;

/// <summary>A weapon of the player's, and how often it was fired.</summary>
public class DataWeaponKelbrin : DataSelectableObject
{
    public long Shots { get; private set; }

    /// <summary>Lasts for one run of the game.</summary>
    [NotSaved]
    public long Level { get; private set; }

    public override ReferenceWeaponKelbrin? Reference => base.Reference as ReferenceWeaponKelbrin;

    public void Upgrade()
    {
        Level++;
        Send();
    }

    public void IncrementShots(long shots)
    {
        Shots += shots;
        Send();
    }
}

public class DataWeaponsKelbrin() : DataSelectableObjects<DataWeaponKelbrin>(ReferenceType.Weapons);
