/*
 * Shows a pack of gems and lets the player take it when its wait is over. UpdateState sets button
 * and text from the remaining wait; it runs on enabling, on new data, after a press and about once
 * a second from OnFrame. The taking itself goes out as a message with the purchase's id.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A pack of gems. Nobody sells it: whoever may take it has it, and the next one comes after a while.</summary>
public class ItemShopGem : UIBase, IUIItem
{
    public Image? gemIcon;
    public Text? gemAmountText;
    public Text? priceAmountText;
    public Button? buyButton;

    private DataPurchase? _purchase;
    /// <summary>
    /// Seconds until the next refresh, restarted by every call of UpdateState, whoever makes it.
    /// </summary>
    private float _untilLook;

    public UIItemType ItemType => UIItemType.ItemShopGem;

    public void Initialize(params object?[] parameters) => UpdateItem(parameters.Get<DataPurchase>());

    public void UpdateItem(DataPurchase? purchase)
    {
        // A purchase without a reference is ignored, and the row keeps the one it had.
        if (purchase?.Reference is not { } row) return;
        _purchase = purchase;
        gemIcon.Show(row.Icon);
        if (row.rewards?.items is [var first, ..] && Payer is { } payer) gemAmountText?.Value = "+" + DeviceText.Real(first.GetAmount(payer));
        UpdateState();
    }

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        buyButton.OnPress(Take);
    }

    protected override void OnEnable() => UpdateState();

    protected override void OnFrame()
    {
        if ((_untilLook -= World.Time.Delta) <= 0) UpdateState();
    }

    private void UpdateState()
    {
        _untilLook = 1;
        if (_purchase == null) return;
        var wait = _purchase.Wait;
        buyButton?.Interactable = wait <= 0;
        // While the wait is above zero the price gives way to the countdown.
        priceAmountText?.Value = wait > 0 ? wait.ToTime() : _purchase.FullPrice;
    }

    private void Take()
    {
        if (_purchase != null) ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.Purchases, _purchase.ReferenceId);
        // Refreshes at once, so that a wait begun by the purchase shows without up to a second's
        // delay.
        UpdateState();
    }
}
