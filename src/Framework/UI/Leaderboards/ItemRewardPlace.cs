using Varnok.Engine;

namespace Varnok.UI;

/// <summary>What a place of a leaderboard is worth, or all places from one to another.</summary>
public class ItemRewardPlace : UIBase, IUIItem
{
    public Text? place;
    public Text? reward;

    /// <summary>What the reward is paid in.</summary>
    public Image? rewardIcon;

    public virtual UIItemType ItemType => UIItemType.ItemRewardPlace;

    public int ID { get; set; }

    public virtual void Initialize(params object?[] parameters)
    {
        if (parameters.Get<ReferenceRewardPlace>() is not { } row) return;
        if (place != null)
        {
            place.Value = row.maxPlace == 0 || row.maxPlace == row.place ? $"{row.place}" : $"{row.place}-{row.maxPlace}";
            place.Color = row.Color;
        }

        rewardIcon.Show(row.Icon);
        if (reward != null && Payer is { } payer) reward.Value = row.GetAmountString(payer);
    }

    public virtual void DestroySelf() => Object.Destroy();
}
