using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Sells time at double speed, for a look at an advertisement or for gems, and shows how much is left.</summary>
public class WindowSpeedBoostSarvane : Window
{
    /// <summary>The part of the longest time that is left.</summary>
    public Slider? timeProgress;

    [ContentKey("row")]
    public string bonusId = "timeBonuses.speedboost";

    public Button? adsButton;
    public Transform? priceAdsPlacement;
    public Button? priceButton;
    public Transform? pricePlacement;
    public Text? textTimer;

    /// <summary>Says what can be bought, and in its place that there is all the time that fits.</summary>
    public SceneObject? offerText;
    public SceneObject? fullText;

    private DataTimeBonus? _dataTimeBonus;

    public override void Init()
    {
        base.Init();
        _dataTimeBonus = GetData<DataTimeBonus>(ReferenceType.TimeBonuses, bonusId);
        adsButton.OnPress(OnAdsButtonClick);
        priceButton.OnPress(OnPriceButtonClick);
        if (_dataTimeBonus?.Reference is not { } row) return;
        ItemPriceView.Put(null, UIItemType.ItemPriceViewEarningPink, priceAdsPlacement, row.adsPrice);
        ItemPriceView.Put(null, UIItemType.ItemPriceViewEarningGreen, pricePlacement, row.price);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (_dataTimeBonus == null) return;
        Follow(_dataTimeBonus, UpdateInfo);
        StartRoutine(UpdateEverySecond());
    }

    public void UpdateInfo()
    {
        if (_dataTimeBonus?.Left is not { } left) return;
        textTimer?.Value = Math.Max(0, left.current).ToTime();
        timeProgress?.Value = left.Percent;
        // Before it runs there is nothing to count.
        timeProgress?.Object.SetActive(left.current > 0);
        var isFull = _dataTimeBonus.IsFull;
        offerText?.SetActive(!isFull);
        fullText?.SetActive(isFull);
        adsButton?.Interactable = !isFull;
        priceButton?.Interactable = !isFull;
    }

    /// <summary>An advertisement has ended, or the price was paid. What was bought is named when the window closes.</summary>
    public void AfterBuy(bool success)
    {
        if (!success || _dataTimeBonus == null) return;
        // Of several purchases in a row only the last is worth a word: it names all the time.
        EventsQueue?.RemoveFromQueue(Page.BonusInfo);
        var bought = new ReferenceRewardUniversal
        {
            resourceType = ReferenceType.TimeBonuses,
            resourceId = _dataTimeBonus.ReferenceId,
            textRight = Math.Max(0, _dataTimeBonus.Left.current).ToTime(),
        };
        Pages.Queue(now: false, Page.BonusInfo, bought);
    }

    private void OnAdsButtonClick()
    {
        if (_dataTimeBonus == null || Payer is not { } payer || _dataTimeBonus.Buy(payer, ads: true, AfterBuy)) return;
        Log.Info($"Can't ads bonus: {bonusId}", this);
        Event(Message.ShowWarning, "c_ads_no_video".Translate(), 2);
    }

    private void OnPriceButtonClick()
    {
        if (_dataTimeBonus == null || Payer is not { } payer) return;
        if (_dataTimeBonus.Buy(payer, ads: false)) AfterBuy(true);
        else Pages.Open(Page.GemShop);
    }

    private IEnumerator UpdateEverySecond()
    {
        while (true)
        {
            UpdateInfo();
            yield return new WaitSeconds(1);
        }
    }
}
