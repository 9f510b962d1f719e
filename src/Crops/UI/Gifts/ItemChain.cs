using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>A reward of the chain, or one of the crops to choose from.</summary>
public class ItemChain : UIBase, IUIItem, IUIItemRect
{
    public Image? icon;
    public Image? frame;
    public Text? text;
    public Image? owned;

    public UIItemType ItemType => UIItemType.ItemDailyBonus;

    public void Initialize(params object?[] parameters)
    {
        var reward = parameters.Get<ReferenceRewardUniversal>()!;
        owned!.Object.SetActive(parameters.Get<bool>() || reward.Order < parameters.Int());
        // What is on the wagon is still on its way.
        owned.Show("UI/Icons/Elements/icon_" + (DataLorrish.Current.ChainAdsRewardReady ? "check" : "clock"));
        Gifts.Frame(reward, frame, icon);
        text!.Object.SetActive(reward.resourceId != Gifts.Permanent);
        text.Value = Gifts.Amount(reward);
    }

    public void DestroySelf() => Object.Destroy();
}

/// <summary>The clock beside the time that is left.</summary>
public class ItemClock : UIBase;
