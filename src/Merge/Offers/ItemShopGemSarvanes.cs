using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A gem pack. One that was taken counts down to the next time.</summary>
public class ItemShopGemSarvanes : UIBase, IUIItem
{
    public Text? amountGemText;
    public Image? gemsIcon;
    public RectTransform? salePercentIcon;
    public Text? salePercentText;
    public RectTransform? hotIcon;
    public Text? hotIconText;
    public Text? packCostText;
    public Button? buyPackButton;

    private DataPurchase? _purchase;

    public int ID { get; set; }

    public virtual UIItemType ItemType => UIItemType.ItemShopGem;

    public virtual void Initialize(params object?[] parameters)
    {
        _purchase = parameters.Get<DataPurchase>();
        if (_purchase == null) return;
        buyPackButton.OnPress(OnBuyClick);
        Follow(_purchase, UpdateItem);
        Begin();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void UpdateItem()
    {
        if (_purchase?.Reference is not { } row) return;
        gemsIcon.Show(row.Icon);
        salePercentIcon?.Object.SetActive(row.bonus.Length > 0);
        salePercentText?.Value = row.bonus;
        hotIconText?.Value = row.hot.Translate();
        hotIcon?.Object.SetActive(row.hot.Length > 0);
        if (amountGemText != null && row.rewards?.items is [var gems, ..]) amountGemText.Value = DeviceText.Real(gems.amount);
        ShowPrice();
    }

    /// <summary>While the row was hidden, its countdown stood still, and the language may have changed.</summary>
    protected override void OnEnable()
    {
        if (_purchase != null) Begin();
    }

    private void Begin()
    {
        UpdateItem();
        StartRoutine(CountDown());
    }

    private void OnBuyClick()
    {
        if (_purchase == null) return;
        GiftFlight.Hold();
        ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.Purchases, _purchase.ReferenceId);
        GiftFlight.Deliver(gemsIcon?.Transform);
    }

    private void ShowPrice()
    {
        var wait = _purchase!.Wait;
        buyPackButton?.Interactable = wait <= 0;
        packCostText?.Value = wait > 0 ? wait.ToTime() : _purchase.FullPrice;
    }

    private IEnumerator CountDown()
    {
        while (true)
        {
            ShowPrice();
            yield return new WaitSeconds(1);
        }
    }
}
