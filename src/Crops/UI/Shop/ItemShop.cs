/*
 * Holds one offer, given by Initialize, and draws it again when the language changes. Changes of
 * the price's resource refresh only the button, while a time warp also follows the plots, because
 * its text depends on them. A click goes by the page: in the shop the offer is simply bought,
 * elsewhere BuyBox handles it as a box. Init has to run before Initialize, since ShowPrice needs
 * the price's place that Init keeps.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>An offer as a tile, in the shop and beside the crops.</summary>
public partial class ItemShop : UIBase, IUIItem, IUIItemRect
{
    public Button? button;
    public Text? text;
    public Text? title;
    public Text? price;
    public Image? iconPrice;
    public Image? background;
    public Image? frame;
    public Image? header;
    public Image? icon;

    /// <summary>The crop's shadow behind a helper.</summary>
    public Image? shadowIcon;

    public Image? automationIcon;
    public Image? cat;
    public Image? iconBoxesCount;
    public Text? textBoxesCount;
    public Text? textCenter1;
    public Text? textCenter2;

    /// <summary>In place of the button: another grade comes first.</summary>
    public Text? textBloxker;

    [ContentKey("sound")]
    public int soundClick = -1;

    /// <summary>
    /// Set by Initialize; drawing and clicking both need it.
    /// </summary>
    private IShopItemData _data = null!;
    private Page _page = Page.Shop;
    private Vector2 _pricePlace;

    public UIItemType ItemType => UIItemType.ItemShop;

    private static DataLootBoxesLorrish Boxes => DataLorrish.Current.LootBoxes;

    private bool IsFree => _data.Action?.ReferenceId == "actions.lootBox.free";

    public override void Init()
    {
        base.Init();
        _pricePlace = price!.Rect.AnchoredPosition;
        button.OnPress(OnClick);
        GetComponent<LocalizatorStyled>()!.Changed += () =>
        {
            ShowTexts();
            ShowPrice();
        };
    }

    public void Initialize(params object?[] parameters)
    {
        _page = parameters.Get<Page>();
        _data = parameters.Get<IShopItemData>()!;
        // A tile can be initialised again with another offer, so the old subscriptions go before
        // new ones are made.
        Unfollow();
        Follow(_data.Resource, UpdateButton);
        if (_data.IsTimeWarp) Follow(DataLorrish.Current.Slots, UpdateWarp);
        ShowPicture();
        ShowTexts();
        ShowPrice();
    }

    public void DestroySelf() => Object.Destroy();

    /// <summary>The first helper makes it worth its gems.</summary>
    private void UpdateWarp()
    {
        // A hidden tile skips the work.
        if (!Object.ActiveInHierarchy) return;
        ShowTexts();
        UpdateButton();
    }

    /// <summary>
    /// A free box depends on the boxes owned, not on money.
    /// </summary>
    private void UpdateButton() => button!.Interactable = IsFree ? Boxes.Owned > 0 : _data.EnoughMoney;

    /// <summary>A purchase changes what this tile offers, so the whole click works on the offer that was there.</summary>
    private void OnClick()
    {
        var offer = _data;
        var payer = Payer!;
        if (_page == Page.Shop) offer.Buy(payer, false);
        else BuyBox(offer, payer);
        Sounds?.Play(soundClick);
    }

    private static void BuyBox(IShopItemData offer, IPayer payer)
    {
        // The purchases happen inside the case conditions. For the single and golden boxes a
        // failed Buy stops before Open, and OneBought runs only when both succeed; if not, no
        // other case matches and nothing more happens. The free offer opens a box without buying
        // the offer, and the common one buys without opening.
        switch (offer.Action!.ReferenceId)
        {
            case "actions.lootBox.free":
                Open("lootBox.common");
                break;
            case "actions.lootBox.single" when offer.Buy(payer, true) && Open("lootBox.common"):
                Boxes.OneBought(false);
                break;
            case "actions.lootBox.common":
                offer.Buy(payer, true);
                break;
            case "actions.lootBox.golden" when offer.Buy(payer, true) && Open("lootBox.golden"):
                Boxes.OneBought(true);
                break;
        }

        // Opening a box is itself a purchase of the box item, and its result tells whether it
        // worked.
        bool Open(string id) => Boxes.GetItem<DataLootBoxLorrish>(id)!.Buy(payer, false);
    }
}
