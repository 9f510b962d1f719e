using System.Collections;
using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>
/// What stands round the board: coins and gems, rank, the links of the epochs, and marks for whatever can be taken or
/// bought. It also pays for the time away and schedules the reminders.
/// </summary>
public partial class PanelMainPentrix : Window
{
    private const string CoinsName = "resources.pentrix.coins";
    private const string GemsName = "resources.pentrix.gems";
    private const int Minutes = 60;
    private const int Day = 24 * Minutes;

    /// <summary>A shorter absence is paid without a word.</summary>
    private const double WorthAWindow = 60;

    private const float StartOfGame = 30;

    /// <summary>What the guide says about gems leaves by itself.</summary>
    private const float ReadingTime = 6;

    // The player's records that are shown
    public ReferenceGetter coinsResource = new(ReferenceType.Resources, CoinsName);
    public ReferenceGetter gemsResource = new(ReferenceType.Resources, GemsName);
    public ReferenceGetter experienceResource = new(ReferenceType.Resources, "resources.experience");
    public ReferenceGetter x2TimeBonus = new(ReferenceType.TimeBonuses, "timeBonuses.goldx2");
    public ReferenceGetter removeADSPurchase = new(ReferenceType.Purchases, "pentrix.purchases.adsremove");
    public ReferenceGetter getVipPurchase = new(ReferenceType.Purchases, "pentrix.purchases.vip");
    public ReferenceGetter discountBonus = new(ReferenceType.PermatentBonuses, "permanentBonus.discount.merges");
    public ReferenceGetter magneteBonus = new(ReferenceType.PermatentBonuses, "permanentBonus.time.magnet");

    /// <summary>A whole number that "unitsCounter" shows, in games that count something.</summary>
    public ReferenceGetter? unitsCounterLong;

    /// <summary>While false, the player is reminded to rate the game.</summary>
    public ReferenceGetter dataBoolRateUs = new(ReferenceType.Bools, "bools.rateUs");

    /// <summary>The price that marks an offer for an advertisement.</summary>
    public string adsResourceID = "resources.ads";

    public ReferencePriceAds? priceADS;

    public ItemResource? coinDrawer;
    public ItemResource? gemDrawer;
    public Text? earningMidText;

    /// <summary>Shows the world of the present epoch.</summary>
    public Image? epochBack;

    public RectTransform? levelLinksPlacer;

    // Marks and counters
    public RectTransform? shopHasADS;
    public RectTransform? boostsWarning;
    public Text? boostAvailableCount;
    public Text? collectionCounter;
    public RectTransform? colectionGemWarningImage;
    public Component? collectionAnimator;
    public Text? unitsCounter;
    public SceneObject? randomChestWarning;
    public SceneObject? rewardGO;

    public RectTransform? x2Place;
    public Text? x2TimeLeftText;
    public RectTransform? magnetePlace;
    public RectTransform? eggPlace;
    public RectTransform? getVIPOfferButton;
    public Text? offerTimeLeft;

    private readonly List<ItemLevelLink> _levelLinks = [];
    private DataEpochPentrix? _shown;

    private static DataUnitsPentrix? Units => GetDatas<DataUnitsPentrix>(ReferenceType.Units);
    private static DataPermanentBonuses? Bonuses => GetDatas<DataPermanentBonuses>(ReferenceType.PermatentBonuses);
    private static DataEpochsPentrix? Epochs => GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);

    private DataPurchase? Vip => getVipPurchase.GetData<DataPurchase>();

    public override void Init()
    {
        base.Init();
        Follow(coinsResource.Data, UpdateCoins);
        Follow(gemsResource.Data, UpdateGems);
        Follow(experienceResource.Data, UpdateProgress);
        Follow(unitsCounterLong?.Data, UpdateUnitsCounter);
        Follow(magneteBonus.Data, UpdateMagneteState);
        Follow(x2TimeBonus.Data, UpdateX2State);
        Follow(Units, UpdateCollectionCounter);
        Follow(Epochs, UpdateBack);
        Follow(Epochs, UpdateEarningMediana);
        Follow(Vip, UpdateEarningMediana);
        Follow(Bonuses, UpdateEggState);
        Follow(Bonuses, UpdateProgress);
        tipButton?.Click += StartTip;
        World.Woke += OnWoke;
        World.FocusChanged += OnFocus;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.SetPage) return;
        CloseEpochTip();
        if (parameters.Get<Page>() != Page.CharacterMessage || !parameters.Get<bool>()) return;
        rewardGO?.SetActive(true);
        Coroutines?.StartStaticCoroutine(this, GiveGem());
    }

    public void UpdateCoins() => coinDrawer?.Initialize(coinsResource.Data, coinDrawer.Object.SiblingIndex, 3);

    public void UpdateGems() => gemDrawer?.Initialize(gemsResource.Data, gemDrawer.Object.SiblingIndex, 3);

    public void UpdateCollectionCounter()
    {
        var count = Units?.UnshowedCount ?? 0;
        ShowCount(collectionCounter, count);
        colectionGemWarningImage?.Object.SetActive(count > 0);
        collectionAnimator?.Enabled = count > 0;
    }

    public void UpdateUnitsCounter() => ShowCount(unitsCounter, unitsCounterLong?.GetData<DataLong>()?.Value ?? 0);

    /// <summary>The light of the world changes with the epoch.</summary>
    public void UpdateBack()
    {
        if (Epochs?.Current is not { } epoch || epoch == _shown) return;
        _shown = epoch;
        epochBack.Show(epoch.Reference?.GetIcon("back"));
        UpdateEggState();
        CloseEpochTip();
    }

    public void UpdateEarningMediana()
    {
        earningMidText?.Value = $"+{(Epochs?.EarningInSecond ?? 0).ToFormatNumber(3, 1, true)}/{"label_sec".Translate()}";
    }

    public void UpdateMagneteState() => magnetePlace?.Object.SetActive(magneteBonus.GetData<DataPermanentBonus>() is { IsBought: true });

    /// <summary>Eggs come by themselves in the first epoch; in the others their bonus has to be bought.</summary>
    public void UpdateEggState() => eggPlace?.Object.SetActive(Epochs?.Current is { } epoch && (epoch.Epoch == 0 || epoch.DataPermanentBonusAmount is { IsBought: true }));

    public void UpdateX2State()
    {
        if (x2TimeBonus.GetData<DataTimeBonus>() is not { } bonus) return;
        var left = bonus.Left.current;
        if (left >= 1) x2TimeLeftText?.Value = left.ToTime();
        x2Place?.Object.SetActive(left >= 1);
    }

    /// <summary>Shows how many bonuses the player can pay now.</summary>
    public void UpdatePermanentBonusesAvailables()
    {
        if (Payer is not { } payer) return;
        var count = Bonuses?.All.Count(bonus => bonus.Draw && bonus.NextGrade?.price.Check(payer) == true) ?? 0;
        if (x2TimeBonus.GetData<DataTimeBonus>() is { Left.current: <= 1 }) count++;
        if (count > 0) boostAvailableCount?.Value = DeviceText.Whole(count);
        boostsWarning?.Object.SetActive(count > 0 && DataTutorial is not { IsCompleted: false });
    }

    public void UpdateShopADSWarning() => shopHasADS?.Object.SetActive(
        Payer is { } payer && Units?.All.Any(unit => unit.OwnNumber > 0 && unit.Reference?.GetPrice(payer).ResourceId == adsResourceID) == true);

    /// <summary>The time that the membership is on sale.</summary>
    public void UpdateTimer()
    {
        var left = Payer is { } payer && Vip is { Count: 0 } vip ? vip.SaleLeftTime(payer) : 0;
        if (left > 0) offerTimeLeft?.Value = left.ToTime();
        getVIPOfferButton?.Object.SetActive(left > 0);
    }

    /// <summary>For a button that pays with an advertisement. Not in the first moments, nor for who has none any more.</summary>
    public void ShowADS()
    {
        if (removeADSPurchase.GetData<DataPurchase>() is { Count: > 0 } || World.Time.UnscaledNow <= StartOfGame || Payer is not { } payer) return;
        priceADS?.Pay(payer, OnPayed);
    }

    public void OnPayed(bool result) => Log.Info($"MainPanel/ads pay result={result}", this);

    /// <summary>Pays for the time away: a little at once, more in a window of its own.</summary>
    public void CheckOfflineEarnings()
    {
        if (Epochs is not { } epochs || epochs.GetOfflineEarningValue() <= 0) return;
        if (epochs.OfflineEarningTime <= WorthAWindow)
        {
            epochs.OfflineEarning(1);
            return;
        }

        // A window that tells it already, or will, counts on, and so does the video that doubles it.
        if (epochs.IsDoubling || UI?.CurrentPage == Page.OfflineEarning) return;
        EventsQueue?.RemoveFromQueue(Page.OfflineEarning);
        Pages.Queue(now: MainPage.IsOpen, Page.OfflineEarning);
    }

    /// <summary>What code has written is written again in another language.</summary>
    public void UpdateTexts()
    {
        UpdateEarningMediana();
        UpdateEpochTip();
    }

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var update in (Action[])[UpdateCoins, UpdateGems, UpdateProgress, UpdateCollectionCounter, UpdateUnitsCounter, UpdateBack, UpdateEarningMediana, UpdateX2State, UpdateMagneteState, UpdateEggState, CloseEpochTip]) update();
        rewardGO?.SetActive(false);
        ExtensionsBase.Reaction(StaticType.UI, Message.UpdateDaily);
        UpdateLevelLinks();
        Remind("notifications.rateus", dataBoolRateUs.GetData<DataBool>() is { Value: false }, 3 * Day);
        StartRoutine(Watch());
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        World.Woke -= OnWoke;
        World.FocusChanged -= OnFocus;
        Coroutines?.StopStaticCoroutine(this);
    }

    private void UpdateLevelLinks()
    {
        if (levelLinksPlacer == null || _levelLinks.Count > 0) return;
        foreach (var epoch in Epochs?.ItemsSorted ?? [])
            if (UIItemType.ItemLevelLink.Create<ItemLevelLink>(levelLinksPlacer, epoch, false) is { } link) _levelLinks.Add(link);
    }

    private IEnumerator Watch()
    {
        yield return null;
        CheckOfflineEarnings();
        // The last start may have ended before the new epoch was seen.
        foreach (var epoch in Epochs?.All.Where(static epoch => epoch.IsRewardDue) ?? [])
            Pages.Queue(now: MainPage.IsOpen, Page.NewEpoch, epoch);
        WindowFinalePentrix.Announce();
        Remind("notifications.moneybox", Epochs?.OfflineEarningCup > 0, (int)((Epochs?.OfflineEarningCup ?? 0) / Minutes));
        while (true)
        {
            UpdatePermanentBonusesAvailables();
            UpdateTimer();
            UpdateShopADSWarning();
            UpdateX2State();
            UpdateEarningMediana();
            randomChestWarning?.SetActive(Payer is { } payer && GetDatas<DataRandomChestsPentrix>(ReferenceType.RandomBonuses)?.Reference?.freeChestRequirement.Check(payer) == true);
            yield return new WaitSeconds(1);
        }
    }

    private IEnumerator GiveGem()
    {
        yield return new WaitSeconds(1);
        gemsResource.GetData<DataResource>()?.Increment(1);
        yield return new WaitSeconds(1);
        if (!this.Exists()) yield break;
        rewardGO?.SetActive(false);
        yield return new WaitSeconds(ReadingTime);
        if (this.Exists() && UI?.CurrentPage == Page.CharacterMessage) Pages.Open(Page.Base);
    }

    /// <summary>While the machine slept, nobody played.</summary>
    private void OnWoke(double seconds)
    {
        ExtensionsBase.CurrentTime(force: true);
        CheckOfflineEarnings();
    }

    /// <summary>Who looks away may not come back.</summary>
    private static void OnFocus(bool hasFocus)
    {
        if (hasFocus) return;
        Epochs?.SaveLastEarningTime();
        Profile?.SaveImmediate();
    }

    private static void ShowCount(Text? text, long count)
    {
        if (text == null) return;
        text.Value = DeviceText.Whole(count);
        text.Object.Parent?.SetActive(count > 0);
    }

    private static void Remind(string id, bool isWanted, int minutes)
    {
        if (isWanted) ExtensionsBase.Instance<INotifications>(StaticType.NotificationsQuarnel)?.Shedule(id, id + ".title", id + ".text", minutes);
    }
}
