/*
 * Keeps the shots and the level of each weapon and calls Send after every change; the collection
 * builds records from saved maps or from weapon rows.
 */
namespace Varnok.KELBRIN;

/// <summary>A weapon of the player's, and how often it was fired.</summary>
public class DataWeaponKelbrin : DataSelectableObject
{
    public DataWeaponKelbrin(JsonMap? dictionary) : base(dictionary) { }

    public DataWeaponKelbrin(string id, ReferenceWeaponKelbrin row) : base(id, row) { }

    /// <summary>
    /// Above zero, Campaign.Owns counts the weapon as the player's, whatever wins, stars or gifts
    /// its row asks for.
    /// </summary>
    public long Shots { get; private set; }

    /// <summary>Lasts for one run of the game.</summary>
    [NotSaved]
    public long Level { get; private set; }

    /// <summary>
    /// Null when the row is missing or of another type, so callers must check.
    /// </summary>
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

public class DataWeaponsKelbrin : DataSelectableObjects
{
    public override ReferenceType ReferenceType => ReferenceType.Weapons;

    public override Data? Create(JsonMap dictionary) => new DataWeaponKelbrin(dictionary);

    public override Data? Create(IReference row) => row is ReferenceWeaponKelbrin weapon ? new DataWeaponKelbrin(NextId(), weapon) : null;
}
