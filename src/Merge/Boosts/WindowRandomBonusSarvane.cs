using Varnok.Engine;

namespace Varnok;

/// <summary>The offer that floated by: the player takes it for a look at an advertisement or for gems.</summary>
public class WindowRandomBonusSarvane : Window
{
    public Button? buttonExit;
    public Image? icon;
    public Button? adsButton;
    public Transform? priceAdsPlacement;
    public Button? priceButton;
    public Transform? pricePlacement;
    public Text? textInfo;
    public Text? textTitle;

    private DataRandomBonus? _dataRandomBonus;
    private ItemPriceView? _adsPrice;
    private ItemPriceView? _price;

    public override void Init()
    {
        base.Init();
        adsButton?.Click += OnAdsButtonClick;
        priceButton?.Click += OnPriceButtonClick;
        buttonExit.OnPress(() => Close());
    }

    /// <summary>Takes the offer's record. Without one, as when the player comes back from the gem shop, the last one stays.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (!parameters.Get<bool>() && parameters.Get<DataRandomBonus>() is { } offer) _dataRandomBonus = offer;
        _dataRandomBonus ??= GetDatas<DataRandomBonuses>(ReferenceType.RandomBonuses)?.Items.FirstOrDefault() as DataRandomBonus;
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (_dataRandomBonus?.Reference is not { } row) return;
        _adsPrice = ItemPriceView.Put(_adsPrice, UIItemType.ItemPriceViewEarningPink, priceAdsPlacement, _dataRandomBonus.GetPrice(ads: true));
        _price = ItemPriceView.Put(_price, UIItemType.ItemPriceViewEarningGreen, pricePlacement, _dataRandomBonus.GetPrice(ads: false));
        adsButton?.Interactable = !_dataRandomBonus.IsFull;
        priceButton?.Interactable = !_dataRandomBonus.IsFull;
        icon.Show(row.Icon);
        textInfo?.Value = row.info.Translate();
        textTitle?.Value = row.title.Translate();
    }

    public void OnAdsButtonClick()
    {
        if (_dataRandomBonus == null || Payer is not { } payer || _dataRandomBonus.Buy(payer, ads: true, AfterBuy)) return;
        Log.Info($"Can't ads bonus: {_dataRandomBonus.Id}", this);
        Event(Message.ShowWarning, "c_ads_no_video".Translate(), 2);
    }

    public void OnPriceButtonClick()
    {
        if (_dataRandomBonus == null || Payer is not { } payer) return;
        if (_dataRandomBonus.Buy(payer, ads: false)) AfterBuy(true);
        else ExtensionsBase.Reaction(StaticType.UI, Message.SetPage, Page.GemShop, Page.RandomBonus);
    }

    /// <summary>An advertisement has ended, or the price was paid. The window gives way to one that names what was bought.</summary>
    public void AfterBuy(bool success)
    {
        if (!success || _dataRandomBonus?.Reference is not { } row) return;
        var bought = new ReferenceRewardUniversal
        {
            resourceType = ReferenceType.RandomBonuses,
            resourceId = row.Id,
            textLeft = row.info,
            textRight = row.info,
        };
        Pages.Queue(now: false, Page.BonusInfo, bought);
        Show(false);
    }
}
