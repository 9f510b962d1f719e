using Varnok.Engine;

namespace Varnok.UI;

/// <summary>How a button shows what it costs: its colour and the view of the price follow from what is paid.</summary>
public class PriceButtonLook
{
    // Ids by which the kinds are told apart; all others are advertisements.
    [ContentKey("row")]
    public string goldResId = "resources.pentrix.coins";

    [ContentKey("row")]
    public string gemResId = "resources.pentrix.gems";

    public Image? back;
    public Sprite? imgGoldPriceButton;
    public Sprite? imgGemPriceButton;
    public Sprite? imgADSPriceButton;
    public Sprite? imgUnavailableButton;

    public UIItemType KindOf(IPrice price) =>
        price.ResourceId == goldResId ? UIItemType.ItemPriceViewUnit : price.ResourceId == gemResId ? UIItemType.ItemPriceViewUnitGem : UIItemType.ItemPriceViewUnitADS;

    /// <summary>Shows a price on a button. One in gems can always be pressed: it leads to more of them.</summary>
    public ItemPriceView? Show(ItemPriceView? present, Transform? place, Button? button, IPrice price, IPayer payer, bool isForSale)
    {
        var kind = KindOf(price);
        var canPay = kind == UIItemType.ItemPriceViewUnitADS || price.Check(payer);
        button?.Interactable = isForSale && (canPay || kind == UIItemType.ItemPriceViewUnitGem);
        back?.Sprite = kind switch
        {
            UIItemType.ItemPriceViewUnit => canPay ? imgGoldPriceButton : imgUnavailableButton,
            UIItemType.ItemPriceViewUnitGem => imgGemPriceButton,
            _ => imgADSPriceButton,
        };
        return ItemPriceView.Put(present, kind, place, price, button);
    }
}
