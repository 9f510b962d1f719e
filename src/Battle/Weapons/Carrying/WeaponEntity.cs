namespace Varnok;

/// <summary>Has numbers for a battle.</summary>
public interface IBattleEntity
{
    Settings? Settings { get; }
}

/// <summary>A weapon that can be owned: a file in "Entities/Weapons".</summary>
public class WeaponEntity : IWeaponEntity, IBattleEntity, IPrefabEntity, IEntity
{
    public string title = "";
    public int id;
    public UIItemType type = UIItemType.None;
    public WeaponClass weaponClass;
    public WeaponSlot slot;
    public string description = "";
    public string icon = "";

    /// <summary>Its model to look at.</summary>
    public string prefabBase = "";

    /// <summary>Its object in a battle.</summary>
    public string prefabBattle = "";

    /// <summary>Those of the weapon in battle if none are written.</summary>
    public Settings? settings;

    public int Id => id;
    public int ID => id;
    public string Name => title;
    public UIItemType ItemType => type;
    public WeaponClass WeaponClass => weaponClass;
    public WeaponSlot Slot => slot;
    public string Subfolder => slot.ToString();
    public string Description => description;
    public string Icon => icon;
    public string PrefabBase => prefabBase;
    public string PrefabBattle => prefabBattle;
    public Settings? Settings => settings ?? ExtensionsBase.Instance<IWeaponStorage>(StaticType.WeaponStorage)?.GetSettings(prefabBattle)?.Settings;
}

/// <summary>The place for weapons of one class on whoever shows them.</summary>
public class WeaponPoint : ModelPoint
{
    public WeaponClass weaponClass;

    public WeaponClass WeaponClass => weaponClass;
}
