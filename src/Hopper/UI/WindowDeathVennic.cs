using System.Collections;
using Varnok.Engine;
using Varnok.FOLLOWER;

namespace Varnok;

/// <summary>The end of a run, with one large button to the next and a small one to the menu, where gifts and offers wait.</summary>
public class WindowDeathVennic : Window
{
    /// <summary>Who has just come in sees no advertisement.</summary>
    private const double FirstAds = 30;

    /// <summary>For so long after a fall the hand still plays: what it presses is no answer to the window that has just opened.</summary>
    internal const double Settling = 0.6;

    public Button? shareButton;
    public Button? playButton;

    /// <summary>The next run at once; the other one leads to the menu.</summary>
    public Button? againButton;

    /// <summary>Shows that the daily gift waits in the menu.</summary>
    public SceneObject? menuMark;
    public Button? getGiftButton;
    public SceneObject? getBonusCaptionPlace;
    public SceneObject? getBonusButtonPlace;
    public Text? timeAmountText;

    // The run's score, and the best one.
    public Text? scoreText;
    public Text? bestText;

    /// <summary>Says whether the best score is an old one or has just been made.</summary>
    public Text? bestLabel;

    /// <summary>How the run has ended, and by whom.</summary>
    public Text? title;
    public Image? lostTo;

    public VENNIC.PanelGoals? goals;

    /// <summary>How long the chest needs until it can be opened again.</summary>
    public RequirementTimeResource? requirementChest;

    public ReferencePriceAds? priceADS;
    public string resourceGoldId = "resources.gold";
    public string dataLongADSShowConterId = "longs.adsonendbattle";
    public string dataLongEndGameCountId = "longs.endbattlecount";
    public string getFreeADSDateTimeId = "longs.wexmoor.removeadsDate";
    public string dataPurchaseRemoveAdsId = "wexmoor.purchases.adsremove";

    private DataPurchase? _dataRemoveAds;
    private DataLong? _dataLongADSShowCounter;
    private DataLong? _dataLongEndGameCount;
    private DataLong? _lastADSShowDate;
    private DataLong? _visits;
    private Routine? _timeUpdate;
    private double _shown;
    private bool _isLeaving;

    private bool HasNoAds => (_dataRemoveAds ??= GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseRemoveAdsId))?.Count > 0;

    public override void Init()
    {
        base.Init();
        getGiftButton.OnPress(OnGiftClick);
        shareButton.OnPress(() => Event(Message.RequestLeaderboard));
        playButton.OnPress(OnPlayClick);
        againButton.OnPress(OnAgainClick);
        _dataLongADSShowCounter = GetData<DataLong>(ReferenceType.Longs, dataLongADSShowConterId);
        _dataLongEndGameCount = GetData<DataLong>(ReferenceType.Longs, dataLongEndGameCountId);
        _visits = GetData<DataLong>(ReferenceType.Longs, "longs.wexmoor.daily_counter");
        Follow(GetData<DataResource>(ReferenceType.Resources, resourceGoldId), UpdateData);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _shown = World.Time.Now;
        _isLeaving = false;
        ExtensionsBase.Reaction(StaticType.UI, Message.HidePanels);
        menuMark?.SetActive(_visits?.Value >= WindowMainMenuGorvane.VisitsBeforeDaily && !IsGiftTaken());
        UpdateData();
    }

    /// <summary>An advertisement after every so many lost runs.</summary>
    public void ShowADS()
    {
        if (IsTimeForAds() && Payer is { } payer) priceADS?.Pay(payer);
    }

    /// <summary>Once a day: an offer to have no more of them. It waits in the queue, as the main screen is not made yet.</summary>
    public void CheckShowFreeAds()
    {
        _lastADSShowDate ??= GetData<DataLong>(ReferenceType.Longs, getFreeADSDateTimeId);
        var today = World.Device.LocalNow.DayOfYear;
        if (HasNoAds || _lastADSShowDate == null || _lastADSShowDate.Value == today) return;
        _lastADSShowDate.Set(today);
        Pages.Queue(now: false, Page.RemoveAds, Page.Base);
    }

    public void UpdateData()
    {
        goals?.Refresh();
        ShowEnd(World.Find<HopperRun>()?.LostTo);
        var (score, best) = (Score("longs.score"), Score("longs.score.best"));
        scoreText?.Value = DeviceText.Whole(score);
        bestText?.Value = DeviceText.Whole(best);
        bestLabel?.Value = (score > 0 && score == best ? "new_top" : "result_best").Translate();
        if (requirementChest == null) return;
        // The clock was set back: the chest starts to wait anew, not for as long as the clock was ahead.
        if (requirementChest.Left > requirementChest.Seconds && Payer is { } payer) requirementChest.Update(payer);
        var isReady = requirementChest.Left <= 0;
        getBonusButtonPlace?.SetActive(isReady);
        getBonusCaptionPlace?.SetActive(!isReady);
        if (!isReady) UpdateTimer();
    }

    public void UpdateTimer()
    {
        if (requirementChest == null) return;
        StopRoutine(_timeUpdate);
        if (requirementChest.Left <= 0)
        {
            UpdateData();
            return;
        }

        timeAmountText?.Value = requirementChest.Left.ToTime();
        if (IsActive) _timeUpdate = StartRoutine(NextSecond());
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (World.Time.Now - _shown > Settling && World.Input.KeyPressed(Key.Escape)) playButton?.Transform.TweenScale(OnPlayClick);
    }

    private void ShowEnd(ReferenceEnemyVennic? enemy)
    {
        lostTo?.Object.SetActive(enemy != null);
        lostTo.Show(enemy?.Icon);
        title?.Value = (enemy?.EnemyType switch
        {
            null => "result_title",
            ReferenceEnemiesVennic.EnemyTypeVennic.Bomber => "result_bomb",
            ReferenceEnemiesVennic.EnemyTypeVennic.Zinger => "result_bumped",
            _ => "result_caught",
        }).Translate();
    }

    private IEnumerator NextSecond()
    {
        yield return new WaitSeconds(1);
        UpdateTimer();
    }

    private bool IsTimeForAds()
    {
        if (HasNoAds || World.Time.Now <= FirstAds || _dataLongEndGameCount == null) return false;
        _dataLongEndGameCount.Increment(1);
        var every = _dataLongADSShowCounter?.Value is { } runs and not 0 ? runs : 1;
        return _dataLongEndGameCount.Value % every == 0;
    }

    private static long Score(string id) => GetData<DataLong>(ReferenceType.Longs, id)?.Value ?? 0;

    private bool IsGiftTaken() => GetData<DataLong>(ReferenceType.Longs, "longs.daily.days")?.Value == World.Device.LocalNow.DayOfYear;

    private void OnAgainClick()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        VibrationSystem?.Vibrate(100);
        // Who hops on without a visit to the menu comes nearer to the gift as well.
        if (!IsGiftTaken()) _visits?.Increment(1);
        ShowADS();
        StartRoutine(Begin());
    }

    /// <summary>The next run waits until no advertisement hides it, whatever became of the one that was asked for.</summary>
    private static IEnumerator Begin()
    {
        do yield return null;
        while (OutsideClients.Ads.IsOpen);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToBattle);
    }

    private void OnPlayClick()
    {
        VibrationSystem?.Vibrate(100);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar);
        World.Time.Scale = 1;
        ShowADS();
        CheckShowFreeAds();
    }

    private void OnGiftClick()
    {
        if (World.Time.Now - _shown <= Settling || requirementChest is not { Left: <= 0 }) return;
        Close();
        Pages.Open(Page.ChestOpen, Page.Result, requirementChest);
    }
}
