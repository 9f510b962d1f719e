/*
 * Describes weapons and finds their rows by kind or by id. A row carries its kind, its settings
 * and how long it lasts; the table keeps one lookup for each key, and both search the same items.
 */
namespace Varnok;

/// <summary>Something out of a chest that helps the hero for a while.</summary>
public class ReferenceWeaponVennic : Reference
{
    public enum WeaponVennicType
    {
        Shield = 0,
        Bow = 1,
        Sword = 2,
        Axe = 3,
        Bomb = 4,
        None = 5,
    }

    public Settings settings = new();

    /// <summary>Seconds.</summary>
    public float duration = 100;

    /// <summary>
    /// None is 5 and not 0, so this start value has to be written out: without it a new row would
    /// count as a Shield, which is 0.
    /// </summary>
    public WeaponVennicType weaponType = WeaponVennicType.None;

    public float Duration
    {
        get => duration;
        set => duration = value;
    }

    public virtual WeaponVennicType WeaponType
    {
        get => weaponType;
        set => weaponType = value;
    }
}

public class ReferenceWeaponsVennic() : ReferenceTable<ReferenceWeaponVennic>(ReferenceType.Weapons)
{
    private readonly RowLookup<ReferenceWeaponVennic.WeaponVennicType, ReferenceWeaponVennic> _weapons = new(static row => row.WeaponType);
    private readonly RowLookup<string, ReferenceWeaponVennic> _weaponsIds = new(static row => row.Id);

    public ReferenceWeaponVennic? GetWeapon(ReferenceWeaponVennic.WeaponVennicType weaponType) => _weapons.Find(items, weaponType);

    public ReferenceWeaponVennic? GetWeapon(string weaponId) => _weaponsIds.Find(items, weaponId);

    /// <summary>An import changes known rows and brings no new ones.</summary>
    public override void Save(List<IReference> list) { }
}
