using Varnok.Engine;

namespace Varnok;

/// <summary>
/// What the ships earned while the player was away: taken as it is, doubled for an advertisement or tripled for gems.
/// Whoever closes the window takes it as it is; whoever looks into another one meanwhile finds it again after that.
/// </summary>
public class WindowOfflineEarningSarvane : Window
{
    public Text? txtMoneyAmount;

    /// <summary>Says for how long they earned.</summary>
    public Text? txtTime;

    [ContentKey("text")]
    public string timeKey = "offline_text";

    /// <summary>From here the gold flies to its counter.</summary>
    public Image? imgMoney;

    public Transform? cntADSButton;
    public Button? btnADS;
    public Transform? cntGemButton;
    public Button? btnGem;

    // Praise of the membership, until the player has it.
    public SceneObject? imgExtra;
    public SceneObject? txtExtraText;
    public SceneObject? cntExtraButton;

    public int soundOnExitClick = 12;

    [ContentKey("row")]
    public string vipPurchaseId = "olvantis.dovecrest.purchases.vip";

    private DataSlots? _dataSlots;
    private DataPurchase? _dataPurchase;
    private IUIItem? _buttonADS;
    private IUIItem? _buttonGetGem;
    private bool _offers;

    /// <summary>True while an advertisement decides about the payout.</summary>
    private bool _isGetReward;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _dataSlots ??= GetDatas<DataSlots>(ReferenceType.Slots);
        _dataPurchase ??= GetDatas<DataPurchases>(ReferenceType.Purchases)?.Dictionary.GetValueOrDefault(vipPurchaseId) as DataPurchase;
        EventsQueue?.RemoveFromQueue(Page.OfflineEarning);
        _offers = true;
        _isGetReward = false;
        if (_dataSlots == null) return;
        Follow(_dataSlots, ShowAmount);
        UpdateInfo(_dataSlots);
    }

    /// <summary>A window that was never shown has nothing to pay.</summary>
    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (!_offers) return;
        _offers = false;
        if (_isGetReward) return;
        if (parameters.Get<Page>() is Page.None or Page.Base or Page.Main) OnExitButtonClick();
        else Pages.Queue(now: false, Page.OfflineEarning);
    }

    /// <summary>Takes the amount as it is.</summary>
    public void OnExitButtonClick()
    {
        if (Payer is { } payer) _dataSlots?.GetOfflineEarning(payer, OfflineEarningGettingType.Usual);
        Deliver();
    }

    public void OnAdsButtonClick()
    {
        if (Payer is not { } payer || _dataSlots is not { } slots) return;
        _isGetReward = true;
        if (slots.GetOfflineEarning(payer, OfflineEarningGettingType.Ads, AfterAds))
        {
            Sounds?.Play(soundOnExitClick);
            return;
        }

        _isGetReward = false;
        Log.Info($"Can't get ads bonus: {slots.Reference?.offLineEarningAdsPrice.Id}", this);
        ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "c_ads_no_video".Translate(), 2);
    }

    public void OnGemButtonClick()
    {
        if (Payer is not { } payer || _dataSlots == null) return;
        if (_dataSlots.GetOfflineEarning(payer, OfflineEarningGettingType.Gems))
        {
            Deliver();
            Close();
        }
        else
        {
            Pages.Open(Page.GemShop);
        }
    }

    /// <summary>Shows the amount that was worked out at the start.</summary>
    public void UpdateInfo(DataSlots slots)
    {
        _dataSlots = slots;
        ShowAmount();
        UpdateButtons();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        btnADS.OnPress(OnAdsButtonClick);
        btnGem.OnPress(OnGemButtonClick);
    }

    /// <summary>The machine may have slept while the window was open: that time counts, too.</summary>
    private void ShowAmount()
    {
        if (_dataSlots is not { OfflineEarned: > 0 } slots) return;
        txtMoneyAmount?.Value = "+" + slots.OfflineEarned.ToFormatNumber(6, 0, false);
        txtTime?.Value = timeKey.Translate().Format(slots.OfflineSeconds.ToTimeFull());
    }

    /// <summary>A video that was not watched to its end leaves all ways open; if the window has gone, the plain amount is paid.</summary>
    private void AfterAds(bool watched)
    {
        _isGetReward = watched;
        if (watched) Deliver();
        if (OnScreen && watched) Close();
        else if (!OnScreen && !watched) OnExitButtonClick();
    }

    /// <summary>The gold was paid in this moment: its counter has not shown it yet.</summary>
    private void Deliver()
    {
        GiftFlight.Hold();
        GiftFlight.Deliver(imgMoney?.Transform);
    }

    private void UpdateButtons()
    {
        _buttonADS?.DestroySelf();
        _buttonGetGem?.DestroySelf();
        if (_dataSlots?.Reference is { } table && Payer is { } payer)
        {
            if (cntADSButton != null) _buttonADS = UIItemType.ItemPriceViewEarningPink.Create(cntADSButton, table.offLineEarningAdsPrice, payer);
            if (cntGemButton != null) _buttonGetGem = UIItemType.ItemPriceViewEarningGreen.Create(cntGemButton, table.offLineEarningGemsPrice, payer);
        }

        var isMember = _dataPurchase is { Count: > 0 };
        imgExtra?.SetActive(!isMember);
        txtExtraText?.SetActive(!isMember);
        cntExtraButton?.SetActive(!isMember);
    }
}
