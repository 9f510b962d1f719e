namespace Varnok;

/// <summary>What a tip is about.</summary>
public enum TipType
{
    None = -1,
    Weapon = 0,
    Map = 1,
    Ability = 2,
    Shop = 3,
}

/// <summary>Something worth knowing, told while a battle loads: a file in "Entities/Tips".</summary>
public class TipEntity : IEntity
{
    public int id = -1;
    public string title = "";

    /// <summary>Seconds.</summary>
    public float timeToReading = 5;

    public int level;
    public string icon = "";
    public string description = "";
    public TipType type = TipType.None;
    public UIItemType itemType = UIItemType.ItemTip;

    public int ID => id;
    public string Name => title;
    public string Title => title;
    public string Icon => icon;
    public string Description => description;
    public UIItemType ItemType => itemType;
    public float TimeToReading => timeToReading;
    public int Level => level;
    public TipType Type => type;
}
