/*
 * Fills one calendar tile from a reward and the counter of rewards taken, both passed to
 * Initialize. It does not refresh itself later.
 */
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>A day of the calendar.</summary>
public class ItemDaily : UIBase, IUIItem, IUIItemRect
{
    public Image? icon;
    public Image? frame;
    public Text? text;

    /// <summary>In place of the amount, for what lasts for ever.</summary>
    public Text? textC;

    public Text? tomorrow;
    public Image? owned1;
    public Image? owned2;

    /// <summary>A reward of the chain shows only the first mark.</summary>
    public bool chain;

    public UIItemType ItemType => UIItemType.ItemDailyBonus;

    public void Initialize(params object?[] parameters)
    {
        var reward = parameters.Get<ReferenceRewardUniversal>()!;
        var counter = parameters.Int();
        // The counter is the order of the reward that comes next: at 3, rewards with order 2 or
        // less are taken, and order 3 may show the note for tomorrow.
        var taken = reward.Order < counter;
        owned1!.Object.SetActive(taken);
        owned2!.Object.SetActive(taken && !chain);
        var waits = GetData<DataRewardCounter>(ReferenceType.RewardsCounter, "rewards.counter.daily")?.Reference?.requirement.Left > 0;
        tomorrow!.Object.SetActive(!chain && reward.Order == counter && waits);
        Gifts.Frame(reward, frame, icon);
        var lasting = reward.resourceId == Gifts.Permanent;
        text!.Object.SetActive(!lasting);
        textC!.Object.SetActive(lasting);
        text.Value = Gifts.Amount(reward);
        // A bonus already taken is part of the present factor. Before that, the tile shows the
        // factor it would lead to.
        if (lasting && GetData<DataBonusLorrish>(ReferenceType.PermatentBonuses, reward.resourceId) is { } bonus) textC.Value = Gifts.Multiple(taken ? bonus.Factor : bonus.NextFactor);
    }

    public void DestroySelf() => Object.Destroy();
}
