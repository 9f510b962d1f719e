/*
 * Runs the window of a prize wheel that turns after an advertisement or a price is paid. OnStart
 * fetches the loot box that the later steps depend on; each showing then rebuilds the price views
 * through UpdateInfo and starts a routine that refreshes the counters every second. Both buttons
 * go through the box's Buy: a price spins the wheel at once, an advertisement only when OnWatched
 * hears true. IsSpinning is the shared lock: while it is set, showing, closing and new payments
 * are ignored.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The wheel of fortune. A spin costs a look at an advertisement, of which some are saved up, or a price. While the wheel
/// turns, the window stays.
/// </summary>
public partial class WindowRoulette : Window, IGiver
{
    private const int WarningTime = 2;

    public Button? buttonExit;

    // The two ways to pay, each with the place of its price.
    public Button? adsButton;
    public RectTransform? priceAdsPlacement;
    public Button? priceButton;
    public RectTransform? pricePlacement;

    /// <summary>Places of the prizes on the wheel, in their order.</summary>
    public List<RectTransform> rewardPlaces = [];

    /// <summary>The wheel.</summary>
    public RectTransform? rewardsRoot;

    [ContentKey("row")]
    public string rouletteId = "roulettes.main";

    /// <summary>Time until the next spin for an advertisement.</summary>
    public Text? textTimer;

    /// <summary>How many of those are saved up.</summary>
    public Text? textCount;

    /// <summary>
    /// Filled once by UpdateInfo; a map with entries also tells that the prize icons exist already.
    /// </summary>
    private readonly Dictionary<IPrice, RectTransform> _rewards = [];
    private ItemPriceView? _priceADS;
    private ItemPriceView? _priceGem;
    private DataLootBox? _dataRoulette;

    /// <summary>All spins that can be saved up are there: the next one would be lost.</summary>
    public bool HasGift => Payer is { } payer && GetData<DataLootBox>(ReferenceType.LootBox, rouletteId) is { Reference: { } row } box && box.GetCount(payer) >= row.MaxADS;

    public override void Show(bool show, params object?[] parameters)
    {
        // Hiding comes through here too, with show false; a call during a spin is dropped, not
        // made up for later.
        if (!IsSpinning) base.Show(show, parameters);
    }

    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (!IsSpinning) base.Close(timeout, parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateInfo();
        StartRoutine(UpdateEverySecond());
    }

    protected override void OnCreate()
    {
        // Set before the base call, so that the base finds a close button; one that is given
        // already wins.
        closeWindowButton ??= buttonExit;
        base.OnCreate();
        adsButton.OnPress(OnAdsButtonClick);
        priceButton.OnPress(OnPriceButtonClick);
        World.Quitting += FinishAtOnce;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _dataRoulette = GetData<DataLootBox>(ReferenceType.LootBox, rouletteId);
        Follow(_dataRoulette, UpdateTimer);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Undoes the subscription from OnCreate; otherwise the event would go on calling a
        // destroyed window.
        World.Quitting -= FinishAtOnce;
    }

    /// <summary>
    /// The old view goes first, so repeated showings don't stack views on one place. Without a
    /// place the result is null.
    /// </summary>
    private static ItemPriceView? Renew(ItemPriceView? old, UIItemType type, RectTransform? place, IPrice price, Button? button)
    {
        old?.DestroySelf();
        return place == null ? null : type.Create<ItemPriceView>(place, price, button);
    }

    private void UpdateInfo()
    {
        if (_dataRoulette?.Reference is not { } row) return;
        _priceADS = Renew(_priceADS, UIItemType.ItemPriceViewEarningPink, priceAdsPlacement, row.adsPrice, adsButton);
        _priceGem = Renew(_priceGem, UIItemType.ItemPriceViewEarningGreen, pricePlacement, row.price, priceButton);
        UpdateTimer();
        // Prizes are created only once, unlike the price views above. Zip stops at the shorter
        // list: 8 rewards on 6 places give 6 icons.
        if (_rewards.Count > 0) return;
        foreach (var (reward, place) in row.Rewards.Rewards.Zip(rewardPlaces))
        {
            UIItemType.ItemSpin.Create(place, reward);
            _rewards[reward] = place;
        }
    }

    private IEnumerator UpdateEverySecond()
    {
        while (true)
        {
            yield return new WaitSeconds(1);
            UpdateTimer();
        }
    }

    private void UpdateTimer()
    {
        if (_dataRoulette?.Reference is not { } row || Payer is not { } payer) return;
        var count = _dataRoulette.GetCount(payer);
        // With 0 spins saved up the timer shows and the button is off; with 2 the timer is hidden
        // and the button works.
        if (textTimer != null)
        {
            textTimer.Object.SetActive(count == 0);
            textTimer.Value = row.Requirement.Text(payer);
        }

        textCount?.Value = $"{DeviceText.Real(count)}/{DeviceText.Real(row.MaxADS)}";
        adsButton?.Interactable = count >= 1;
        _priceADS?.UpdateFonts();
    }

    private void OnAdsButtonClick()
    {
        if (IsSpinning || _dataRoulette?.Reference is not { } row || Payer is not { } payer) return;
        // True doesn't spin the wheel yet, OnWatched does; false falls through to the warning.
        if (_dataRoulette.Buy(payer, ads: true, OnWatched)) return;
        Log.Info($"Can't ads bonus: {row.AdsPrice.placementId}", this);
        Event(Message.ShowWarning, "c_ads_no_video".Translate(), WarningTime);
    }

    private void OnWatched(bool watched)
    {
        if (watched) Spin();
    }

    private void OnPriceButtonClick()
    {
        if (IsSpinning || _dataRoulette == null || Payer is not { } payer) return;
        // No callback here, so the result itself decides: true spins now, false leads to the shop.
        if (_dataRoulette.Buy(payer, ads: false))
        {
            Spin();
            return;
        }

        Log.Info($"Can't buy bonus: {_dataRoulette.ReferenceId}", this);
        Pages.Open(Page.GemShop);
    }
}
