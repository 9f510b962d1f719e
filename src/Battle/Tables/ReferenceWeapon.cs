namespace Varnok;

/// <summary>A weapon that the player can have. `prefab` names its template.</summary>
public class ReferenceWeapon : Reference, IWeaponEntity, IPrefabEntity, IEntity
{
    public WeaponClass weaponClass = WeaponClass.AssaultRifle;
    public WeaponSlot weaponSlot = WeaponSlot.Primary;
    public Settings settings = new();
    public ReferencePriceResource price = new();

    /// <summary>In use from the start.</summary>
    public bool defaultState;

    /// <summary>In a row's map "id" is the row's own.</summary>
    [NotSaved]
    public int ID { get; set; }

    public UIItemType ItemType { get; set; }
    public string Subfolder { get; set; } = "";
    public WeaponClass WeaponClass => weaponClass;
    public WeaponSlot Slot => weaponSlot;
    public Settings Settings => settings;
    public string PrefabBase => prefab;
    public string PrefabBattle => prefab;

    int IWeaponEntity.Id => ID;
}

/// <summary>All weapons that the player can have.</summary>
public class ReferenceWeapons() : ReferenceTable<ReferenceWeapon>(ReferenceType.Weapons);
