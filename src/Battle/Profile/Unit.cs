namespace Varnok;

/// <summary>
/// A character that can be chosen: a file in "Entities/Units". One with a price in points is locked until the player's
/// experience has reached it.
/// </summary>
public class Unit : IEntity, IPrefabEntity
{
    public string title = "";
    public int id;
    public UIItemType type = UIItemType.None;
    public string description = "";
    public string icon = "";
    public string prefabBase = "";
    public string prefabBattle = "";
    public Settings settings = new();
    public Cost cost = new();
    public ItemShopState state;

    public string Name => title;
    public int ID => id;
    public UIItemType ItemType => type;
    public string Description => description;
    public string Icon => icon;
    public string Subfolder => "Units";
    public string PrefabBase => prefabBase;
    public string PrefabBattle => prefabBattle;
    public Settings Settings => settings;
    public Cost Cost => cost;

    /// <summary>What it takes into a battle.</summary>
    public WeaponEntity? PrimaryWeapon => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.ChosenWeapon;

    public ItemShopState State
    {
        get => state == ItemShopState.Locked && Experience >= cost.GetCost(ValutaName.Point) ? ItemShopState.Available : state;
        set => state = value;
    }

    /// <summary>The player's, by which units are unlocked.</summary>
    public static double Experience => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")?.Value ?? 0;
}
