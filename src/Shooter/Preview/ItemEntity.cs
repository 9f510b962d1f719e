namespace Varnok;

/// <summary>Something to wear that can be owned: a file in "Entities/Weapons", beside all else that fills a slot.</summary>
public class ItemEntity : IWeaponEntity, IPrefabEntity, IEntity
{
    public string title = "";
    public int id;
    public UIItemType type = UIItemType.None;
    public string description = "";
    public string icon = "";

    /// <summary>How it looks in the lobby, below "Models/Items" and the name of its slot.</summary>
    public string prefabBase = "";

    /// <summary>How it looks on a bot.</summary>
    public string prefabBattle = "";

    public CustomizeType customizeType;

    public int ID => id;
    public string Name => title;
    public UIItemType ItemType => type;
    public string Description => description;
    public string Icon => icon;
    public string PrefabBase => prefabBase;
    public string PrefabBattle => prefabBattle;
    public CustomizeType CustomizeType => customizeType;
    public string Subfolder => customizeType.ToString();
    public WeaponSlot Slot => customizeType.ToSlot();

    int IWeaponEntity.Id => id;
    WeaponClass IWeaponEntity.WeaponClass => WeaponClass.None;
}
