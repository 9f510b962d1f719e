using Varnok.Engine;

namespace Varnok;

/// <summary>An award for a grade of a quest: bright once it is the player's, pale before.</summary>
public class ItemAwardSarvanes : UIBase, IUIItem
{
    public Image? icon;

    private DataQuest? _dataQuest;
    private ReferenceQuestGrade? _refQuest;

    public int ID { get; set; } = -1;

    public UIItemType ItemType => UIItemType.ItemAwardIcon;

    /// <summary>The player has left the grade behind, or its reward waits to be taken.</summary>
    private bool IsWon => _dataQuest is { } quest && _refQuest is { } grade
        && (quest.State == QuestState.Collected || grade.level < quest.Level || (grade.level == quest.Level && quest.State == QuestState.Completed));

    /// <summary>Takes the quest and the grade.</summary>
    public void Initialize(params object?[] parameters)
    {
        _dataQuest = parameters.Get<DataQuest>();
        _refQuest = parameters.Get<ReferenceQuestGrade>();
        ID = parameters.Int();
        _dataQuest?.OnChangedItem += UpdateItem;
        UpdateItem();
    }

    public void UpdateItem()
    {
        if (_refQuest != null) icon.Show(IsWon ? _refQuest.Icon : _refQuest.iconUnactive);
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnDestroy()
    {
        _dataQuest?.OnChangedItem -= UpdateItem;
    }
}
