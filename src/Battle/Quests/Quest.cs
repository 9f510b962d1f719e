namespace Varnok.QUESTS;

/// <summary>No game uses it.</summary>
public enum QuestType
{
    None = 0,
    Move = 1,
    Attack = 2,
    Defence = 3,
    Speech = 4,
    Interact = 5,
    Take = 6,
    Survive = 7,
    Complex = 8,
}

/// <summary>A task of the quest book. No game uses it.</summary>
public class Quest : IEntity
{
    public int id = -1;
    public QuestView view = new();
    public QuestData data = new();

    /// <summary>Ids of the quests that it consists of.</summary>
    public int[] subQuests = [];

    public bool IsActive { get; set; }
    public int ID => id;
    public string Name => view.name;
    public string Description => view.description;
    public string Icon => view.icon;
    public UIItemType ItemType => UIItemType.ItemQuest;
}

/// <summary>What is shown of a quest. No game uses it.</summary>
public class QuestView
{
    public string name = "";
    public string description = "";
    public string icon = "";
}

/// <summary>What a quest asks for. No game uses it.</summary>
public class QuestData
{
    public QuestType type;
    public string[] targets = [];
}
