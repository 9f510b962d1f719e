using Varnok.Engine;

namespace Varnok;

/// <summary>The premium membership: what it gives for good, what it gives at once, and the button that grants it.</summary>
public class WindowVIPSarvane : Window
{
    // What it gives for good
    public RectTransform? ctrLeftGiftPlacer;
    public RectTransform? ctrMiddleGiftPlacer;
    public RectTransform? ctrRightGiftPlacer;

    // What it gives at once
    public RectTransform? ctrGoldPricePlacer;
    public RectTransform? ctrADSPricePlacer;
    public RectTransform? ctrGemPricePlacer;

    public Button? btnGetFree;
    public Text? btnGetFreeText;

    [ContentKey("row")]
    public string purchaseId = "olvantis.dovecrest.purchases.vip";

    private readonly Dictionary<RectTransform, IUIItem> _views = [];
    private ReferencePurchase? _purchase;

    public override void Init()
    {
        base.Init();
        btnGetFree.OnPress(Buy);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _purchase = GetRef<ReferencePurchase>(ReferenceType.Purchases, purchaseId);
        if (_purchase != null) UpdateData(_purchase);
    }

    private void UpdateData(ReferencePurchase offer)
    {
        Show(UIItemType.ItemSpecialGift, offer.permanentBonuses, ctrLeftGiftPlacer, ctrMiddleGiftPlacer, ctrRightGiftPlacer);
        Show(UIItemType.ItemPriceView, offer.rewards, ctrGoldPricePlacer, ctrADSPricePlacer, ctrGemPricePlacer);
        if (offer.Data is not { } record) return;
        // The window can be opened by whoever is a member already.
        btnGetFree?.Interactable = !record.IsOwned;
        btnGetFreeText?.Value = (record.IsOwned ? "lbl_owned" : record.FullPrice).Translate();
    }

    /// <summary>A view for each of three rewards at its place, instead of the one from the last time.</summary>
    private void Show(UIItemType kind, ReferenceRewardsUniversal? rewards, params RectTransform?[] places)
    {
        if (rewards?.items is not { Count: > 2 } items) return;
        for (var i = 0; i < places.Length; i++)
        {
            if (places[i] is not { } place) continue;
            if (_views.Remove(place, out var old)) old.DestroySelf();
            if (kind.Create(place, items[i]) is { } view) _views[place] = view;
        }
    }

    private void Buy()
    {
        GiftFlight.Hold();
        if (_purchase != null) Event(Message.ItemShopBuy, ReferenceType.Purchases, _purchase.Id);
        GiftFlight.Deliver(ctrADSPricePlacer);
        Close();
    }
}
