/*
 * Draws one time warp as a shop card and carries its purchase through. Initialize keeps the
 * record, follows it and paints once; after that, changes of the record and direct calls to
 * UpdateItem repaint the same card. A press runs OnClick, which plays a sound and starts a scale
 * tween, and the tween's callback OnBuyClick does the buying. The purchase and the page changes
 * leave as messages to the UI.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A time warp on sale: what it pays now, and its price in gems.</summary>
public class ItemShopBoostSarvanes : UIBase, IUIItem
{
    public Text? warpNameText;
    public Text? descriptionText;
    public Image? warpIcon;
    public Transform? itemGemPricePlacer;
    public Transform? itemRewardPricePlacer;
    public Button? buyButton;
    public int soundOnBuyClick = 12;

    private DataTimeWarp? _warp;
    private ItemPriceView? _priceViewGemItem;
    private ItemPriceView? _priceViewRewardItem;

    public int ID { get; set; }

    public virtual UIItemType ItemType => UIItemType.ItemShopBoost;

    public virtual void Initialize(params object?[] parameters)
    {
        _warp = parameters.Get<DataTimeWarp>();
        buyButton?.Click += OnClick;
        if (_warp == null) return;
        Follow(_warp, OnChanged);
        OnChanged();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void UpdateItem(DataTimeWarp? warp)
    {
        // A warp without a reference row leaves the card and the remembered warp as they were,
        // because the field is only set after this test.
        if (warp?.Reference is not { } row) return;
        _warp = warp;
        warpIcon.Show(row.Icon);
        warpNameText?.Value = row.Name.Translate();
        descriptionText?.Value = row.Description.Translate();
        // Nobody pays for the income of an empty harbour.
        buyButton?.Interactable = warp.AmountValue > 0;
        // The view kept from the last repaint goes back into Put and the result is stored again,
        // so both fields must be reassigned each time.
        _priceViewGemItem = ItemPriceView.Put(_priceViewGemItem, UIItemType.ItemPriceViewBoostShop, itemGemPricePlacer, row.price, buyButton);
        _priceViewRewardItem = ItemPriceView.Put(_priceViewRewardItem, UIItemType.ItemPriceViewGetBoost, itemRewardPricePlacer, row.reward);
    }

    private void OnChanged() => UpdateItem(_warp);

    private void OnClick()
    {
        Sounds?.Play(soundOnBuyClick);
        buyButton!.Transform.TweenScale(OnBuyClick);
    }

    private void OnBuyClick()
    {
        // Warp and payer are read here and not at the press, since the tween runs in between.
        if (_warp?.Reference is not { } row || Payer is not { } payer) return;
        // The button is enabled by the warp's amount alone, so a player who is short of gems can
        // still press it. This test sends him to the gem shop, with the boost shop passed along,
        // and sells nothing.
        if (!row.price.Check(payer))
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.SetPage, Page.GemShop, Page.BoostShop);
            return;
        }

        ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.TimeWarps, _warp.ReferenceId);
        ExtensionsBase.Reaction(StaticType.UI, Message.SetPage, Page.CongratulationBoost, row.reward, Page.BoostShop);
        OnChanged();
    }
}
