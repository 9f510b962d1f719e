/*
 * Sells one creature: it shows level, name, earning and the current price, and turns a press into
 * a purchase, the gem shop or the page for a full board. Renew subscribes the row and redraws it,
 * both for a new unit and on enabling, and disabling drops the subscriptions. A change of the unit
 * redraws everything through UpdateItem, a change of resources only the price through UpdateState.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A creature on sale. What its price is paid with may change with every purchase.</summary>
public class ItemShopUnitPentrix : UIBase, IUIItem
{
    private const string Unknown = "??????";

    /// <summary>Show the row only while its coins can be paid; the window decides with <see cref="IsWorthShowing"/>.</summary>
    public bool hideUnawailable;

    public Text? unitName;
    public Image? unitIcon;
    public Image? backImage;
    public Text? levelText;
    public RectTransform? charactersPlacer;
    public Text? salesCountLabel;
    public Button? buttonBuy;
    public RectTransform? buyButtonPlacer;
    public PriceButtonLook look = new();

    [ContentKey("text")]
    public string salesKey = "label_sales";

    [ContentKey("text")]
    public string earningPerSecKey = "label_coins_in_minute";

    private ItemPriceView? _priceView;
    private IUIItem? _earning;
    /// <summary>
    /// The price found by the last UpdateState, and null before the first. IsWorthShowing and the
    /// press both judge by it, so it must be refreshed whenever the unit or the resources change.
    /// </summary>
    private IPrice? _priceInfo;

    public UIItemType ItemType => UIItemType.ItemShopUnit;

    public DataUnitPentrix? DataUnit { get; private set; }

    /// <summary>
    /// The row is hidden only if all of this holds: hiding is switched on, a price is known, it is
    /// of the ItemPriceViewUnit kind, and there is no payer who can meet it. A price in gems
    /// therefore keeps the row visible even when the player is short of them.
    /// </summary>
    public bool IsWorthShowing => !hideUnawailable || _priceInfo == null || look.KindOf(_priceInfo) != UIItemType.ItemPriceViewUnit || (Payer is { } payer && _priceInfo.Check(payer));

    public void Initialize(params object?[] parameters)
    {
        DataUnit = parameters.Get<DataUnitPentrix>();
        Renew();
    }

    public void UpdateItem()
    {
        if (DataUnit?.Reference is not { } row) return;
        levelText?.Value = DeviceText.Whole(row.level);
        // A creature the player has never counted as owned, with OwnNumber at 0, keeps its name
        // secret and its back image switched off.
        unitName?.Value = DataUnit.OwnNumber > 0 ? row.Name.Translate() : Unknown;
        unitIcon.Show(row.Icon);
        backImage.Show(row.Icon);
        backImage?.Enabled = DataUnit.OwnNumber > 0;
        salesCountLabel?.Value = "label_value".Translate().Format(salesKey.Translate(), DataUnit.BuyNumber);
        object?[] earning = [earningPerSecKey.Translate(), row.settings[SettingName.Earning].current, false];
        // The earning view is created once and then only given new values, so that repeated
        // refreshes do not pile up views in the placer.
        if (_earning != null) _earning.Initialize(earning);
        else if (charactersPlacer != null) _earning = UIItemType.ItemEarningView.Create(charactersPlacer, earning);
        UpdateState();
    }

    public void UpdateState()
    {
        if (DataUnit?.Reference is not { } row || Payer is not { } payer) return;
        _priceInfo = row.GetPrice(payer);
        _priceView = look.Show(_priceView, buyButtonPlacer, buttonBuy, _priceInfo, payer, DataUnit.OwnNumber > 0);
    }

    public void Subscribe()
    {
        Follow(DataUnit, UpdateItem);
        Follow(GetDatas<DataResources>(ReferenceType.Resources), UpdateState);
    }

    public void Unsubscribe() => Unfollow();

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        buttonBuy.OnPress(OnBuyClick);
    }

    protected override void OnEnable() => Renew();

    protected override void OnDisable() => Unsubscribe();

    private void Renew()
    {
        // Initialize and OnEnable can both lead here for the same unit, so the old subscriptions
        // go first. Without a unit the row then follows nothing and keeps its last texts.
        Unsubscribe();
        if (DataUnit == null) return;
        Subscribe();
        UpdateItem();
    }

    private void OnBuyClick()
    {
        if (_priceInfo == null || DataUnit == null || Payer is not { } payer) return;
        var page = UI?.CurrentPage ?? Page.Base;
        // Payment is checked before room, so a player who lacks both hears about the price first.
        // Of the prices that cannot be met, only one in gems opens a page; for others the press
        // does nothing.
        if (!_priceInfo.Check(payer))
        {
            if (look.KindOf(_priceInfo) == UIItemType.ItemPriceViewUnitGem) Pages.Open(Page.GemShop, page);
        }
        else if (DataUnit.DataEpoch?.DataSlots.GetFree() == null)
        {
            // A unit without an epoch ends up here too, since its missing slots also give null.
            // The purchase below can therefore rely on DataEpoch being set.
            Pages.Open(Page.NoSpace, page, DataUnit.DataEpoch);
        }
        else
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.Units, DataUnit.ReferenceId);
            // It may have gone where the player does not look.
            ExtensionsBase.Reaction(StaticType.UI, Message.IncomeCollected, true, DataUnit.DataEpoch.Epoch);
        }
    }
}
