using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A pack of coins for gems: what all epochs earn in some time.</summary>
public class ItemShopCoin : UIBase, IUIItem
{
    public Image? coinIcon;
    public Text? coinAmountText;
    public RectTransform? priceItemPlacer;
    public Button? buyButton;

    private DataTimeWarp? _purchase;
    private ItemPriceView? _priceView;

    public UIItemType ItemType => UIItemType.ItemShopCoin;

    /// <summary>Takes the pack; without one the row is only refreshed.</summary>
    public void Initialize(params object?[] parameters)
    {
        _purchase = parameters.Get<DataTimeWarp>() ?? _purchase;
        if (_purchase?.Reference is not { } row) return;
        coinIcon.Show(row.Icon);
        coinAmountText?.Value = "+" + _purchase.AmountValue.ToFormatNumber(3, 1, true);
        // Nobody pays for the income of an empty sea.
        buyButton?.Interactable = _purchase.AmountValue >= 1;
        _priceView = ItemPriceView.Put(_priceView, UIItemType.ItemPriceViewUnitGem, priceItemPlacer, row.price, buyButton);
    }

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        buyButton.OnPress(() => Pages.Open(Page.PurchaseResponce, Page.CurrencyExchange, _purchase));
    }
}
