using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>An award for a grade of a quest: bright once it is the player's, pale before.</summary>
public class ItemAwardSarvanes : UIBase, IUIItem
{
    public Image? icon;

    /// <summary>The place in the league that wins the award.</summary>
    public Text? place;

    private DataQuest? _dataQuest;
    private ReferenceQuestGrade? _refQuest;

    public int ID { get; set; } = -1;

    public UIItemType ItemType => UIItemType.ItemAwardIcon;

    /// <summary>Takes the quest and the grade.</summary>
    public void Initialize(params object?[] parameters)
    {
        _dataQuest = parameters.Get<DataQuest>();
        _refQuest = parameters.Get<ReferenceQuestGrade>();
        ID = parameters.Int();
        Follow(_dataQuest, UpdateItem);
        UpdateItem();
    }

    public void UpdateItem()
    {
        if (_refQuest == null) return;
        icon.Show(_dataQuest?.HasReached(_refQuest) == true ? _refQuest.Icon : _refQuest.iconUnactive);
        place?.Value = _refQuest.amount.ToString(CultureInfo.InvariantCulture);
    }

    public void DestroySelf() => Object.Destroy();
}
