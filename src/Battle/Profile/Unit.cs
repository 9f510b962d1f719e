namespace Varnok;

/// <summary>A character that can be chosen: a file in "Entities/Units".</summary>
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

    public ItemShopState State
    {
        get => state;
        set => state = value;
    }
}
