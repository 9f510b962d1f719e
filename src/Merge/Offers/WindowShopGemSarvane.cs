using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Lists the gem packs. Above them stands the offer that is on sale now, or the way to play without advertisements. The
/// exit leads back to the screen that ran short of gems.
/// </summary>
public class WindowShopGemSarvane : Window
{
    /// <summary>What the struck out price of a sale is of the new one.</summary>
    private const int OldPriceFactor = 3;

    public RectTransform? othersElementsPlacer;
    public GridLayout? gridLayout;
    public ScrollView? scroll;
    public PanelHeader? header;
    public int soundOnExitClick = 12;

    // The sale
    public RectTransform? banner;
    public Button? btnGetOffer;
    public Text? txtNewSaleButtonText;
    public Text? txtNewSaleText;
    public Text? txtOldSaleText;
    public RectTransform? saleIconPlacer;
    public Text? saleValueText;
    public Slider? sliderOfferEnd;
    public Text? txtOfferTimeout;

    /// <summary>How many gems it brings.</summary>
    public Text? saleAmountText;

    public RectTransform? removeADSPlace;
    public Button? removeADSButton;

    [ContentKey("row")]
    public string purchaseADSFreeId = "olvantis.dovecrest.purchases.adsremove";

    [ContentKey("row")]
    public string dataPurchaseVIPId = "olvantis.dovecrest.purchases.vip";

    private readonly Dictionary<DataPurchase, IUIItem> _bonusItems = [];
    private DataResources? _dataResources;
    private DataPurchase? _dataPurchaseADSFree;
    private DataPurchase? _specialPurchase;
    private Button? _headerCloseButton;
    private Page _callFromPage = Page.Main;
    private Routine? _timeUpdate;

    private double SaleLeft => _specialPurchase != null && Payer is { } payer ? _specialPurchase.SaleLeftTime(payer) : -1;

    public override void Init()
    {
        base.Init();
        btnGetOffer.OnPress(OnGetOffer);
        _dataPurchaseADSFree = GetData<DataPurchase>(ReferenceType.Purchases, purchaseADSFreeId);
        removeADSButton.OnPress(OnRemoveADS);
    }

    public override void AfterShow(object?[] parameters)
    {
        StartRoutine(SetSize());
        BindHeader();
        base.AfterShow(parameters);
        _callFromPage = parameters.Get<Page>(1) is var page and (Page.Shop or Page.RandomBonus or Page.BoostShop) ? page : Page.Main;
        _dataResources = GetDatas<DataResources>(ReferenceType.Resources);
        UpdateBonuses();
        Follow(_dataResources, OnOthersChanged);
        UpdateTimer();
    }

    /// <summary>Bound to whatever else leads out.</summary>
    public void OnExitReaction() => Sounds?.Play(soundOnExitClick);

    private void BindHeader()
    {
        if (_headerCloseButton != null || header?.GetButtonObject() is not { } exit) return;
        _headerCloseButton = exit;
        // The header would lead to one fixed page.
        exit.ClearClicks();
        exit.Click += OnExitReaction;
        exit.Click += OnExitButton;
    }

    private void OnExitButton()
    {
        if (_callFromPage == Page.Main) Close();
        else Pages.Open(_callFromPage, true);
    }

    private void OnOthersChanged() => UpdateBonuses();

    private void UpdateBonuses()
    {
        if (_dataResources == null) return;
        if (_bonusItems.Count == 0) CreateItems();
        // A sale may begin while the game runs.
        if (SaleLeft <= 0) FindSale();
        if (_specialPurchase is { Reference: { } row }) PutIntoSale(_specialPurchase, row);
        var onSale = SaleLeft > 0;
        banner?.Object.SetActive(onSale);
        removeADSPlace?.Object.SetActive(!onSale && !IsBought(dataPurchaseVIPId) && !IsBought(purchaseADSFreeId));
    }

    private void CreateItems()
    {
        if (GetRefs<ReferencePurchases>(ReferenceType.Purchases) is not { } offers || Payer is not { } payer) return;
        foreach (var row in offers.ItemsSorted.OfType<ReferencePurchase>())
        {
            if (row.Data is not { } offer) continue;
            if (row.place == BonusPlace.Shop && othersElementsPlacer != null
                && UIItemType.ItemShopGem.Create(othersElementsPlacer, offer, payer) is { } item)
            {
                _bonusItems[offer] = item;
            }
        }
    }

    private void FindSale()
    {
        if (Payer is not { } payer) return;
        var sale = GetDatas<DataPurchases>(ReferenceType.Purchases)?.ItemsSorted.OfType<DataPurchase>()
            .FirstOrDefault(offer => offer.Reference?.place == BonusPlace.Sale && offer.SaleLeftTime(payer) > 0);
        if (sale == null || sale == _specialPurchase) return;
        _specialPurchase = sale;
        UpdateTimer();
    }

    private void PutIntoSale(DataPurchase offer, ReferencePurchase row)
    {
        txtNewSaleButtonText?.Value = offer.FullPrice;
        txtNewSaleText?.Value = offer.FullPrice;
        // Without a store there is no price that could have been higher.
        txtOldSaleText?.Object.SetActive(offer.LocalizedPrice > 0);
        txtOldSaleText?.Value = DeviceText.Real((double)(offer.LocalizedPrice * OldPriceFactor)) + offer.ISO;
        if (saleAmountText != null && row.rewards?.items is [var gems, ..]) saleAmountText.Value = DeviceText.Real(gems.amount);
        saleIconPlacer?.Object.SetActive(row.bonus.Length > 0);
        saleValueText?.Value = row.bonus;
    }

    private void UpdateTimer()
    {
        if (SaleLeft is var left && left <= 0) return;
        sliderOfferEnd?.Value = (float)(left / _specialPurchase!.Reference!.saleRequirement!.seconds);
        txtOfferTimeout?.Value = left.ToTime();
        StopRoutine(_timeUpdate);
        _timeUpdate = StartRoutine(OnTimeoutUpdate());
    }

    private IEnumerator OnTimeoutUpdate()
    {
        yield return new WaitSeconds(1);
        UpdateTimer();
        if (SaleLeft <= 0) UpdateBonuses();
    }

    private void OnGetOffer()
    {
        if (_specialPurchase == null) return;
        Event(Message.ItemShopBuy, ReferenceType.Purchases, _specialPurchase.ReferenceId);
        UpdateBonuses();
        UpdateTimer();
    }

    private void OnRemoveADS()
    {
        if (_dataPurchaseADSFree != null && Payer is { } payer) _dataPurchaseADSFree.Take(payer);
        UpdateBonuses();
    }

    /// <summary>Square cells that fill the width, once the window has its size.</summary>
    private IEnumerator SetSize()
    {
        yield return null;
        if (gridLayout is { Columns: > 0 } grid) grid.CellSize = new Vector2((grid.Rect.Size.X / grid.Columns) - ((grid.Spacing.X / grid.Columns) - 1));
        scroll?.HorizontalPosition = 0;
    }

    private static bool IsBought(string id) => GetData<DataPurchase>(ReferenceType.Purchases, id) is { Count: > 0 };
}
