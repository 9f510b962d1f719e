/*
 * Decides which buttons and offers the menu shows, from the data records that Init fetches.
 * UpdateData sets the buttons that depend on plain values and purchases, while UpdateTimer handles
 * the timed offer and comes back through Tick every second as long as the sale runs. Both run
 * after each show and again when data they follow change. Init has to come first: until then the
 * record fields are null, which hides some buttons and leaves others as they are.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>The screen between two matches.</summary>
public class WindowMainMenu : Window
{
    /// <summary>Holders of the buttons that come and go.</summary>
    public RectTransform? getFreeADSButtonPlacer;
    public RectTransform? offerButtonPlacer;
    public RectTransform? peoplesBonusPlacer;

    /// <summary>Shown once the first gift has come: before that there is nothing to take.</summary>
    public RectTransform? dailyPlacer;

    public Button? editUserNicknameButton;
    public Text? offerTimeLeft;

    [ContentKey("row")]
    public string dataPeoplesBonusId = "longs.peoples.bonus";

    [ContentKey("row")]
    public string dataPurchaseRemoveAdsId = "olvantis.ostravel.removeads";

    [ContentKey("row")]
    public string dataPurchaseVIPId = "olvantis.ostravel.offers.hero";

    public RateUsHelperOstravel? rateUsHelper;

    [ContentKey("row")]
    public string instagramOpenId = "bools.instagramOpen";

    public SceneObject? instagramButton;

    private DataLong? _dataPeoplesBonus;
    private DataPurchase? _dataPurchaseADS;
    private DataPurchase? _dataPurchaseVIP;
    private DataBool? _dataInstagram;
    private Routine? _timer;

    public override void Init()
    {
        base.Init();
        _dataPeoplesBonus = GetData<DataLong>(ReferenceType.Longs, dataPeoplesBonusId);
        _dataPurchaseADS = GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseRemoveAdsId);
        _dataPurchaseVIP = GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseVIPId);
        _dataInstagram = GetData<DataBool>(ReferenceType.Bools, instagramOpenId);
        editUserNicknameButton.OnPress(OnEditUserNameClick);
        Follow(_dataPeoplesBonus, UpdateData);
        Follow(_dataPurchaseADS, UpdateData);
        Follow(_dataPurchaseVIP, UpdateTimer);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateData();
        UpdateTimer();
    }

    public void UpdateData()
    {
        // Visible while the value is 0; without the record the holder keeps its state.
        if (_dataPeoplesBonus != null) peoplesBonusPlacer?.Object.SetActive(_dataPeoplesBonus.Value == 0);
        dailyPlacer?.Object.SetActive(ExtensionsBase.Instance<DailyBonusController>(StaticType.DailyBonus) is { HasBegun: true });
        // Either purchase hides the button. The first record must exist for it to show, while a
        // missing second one counts as not bought.
        getFreeADSButtonPlacer?.Object.SetActive(_dataPurchaseADS is { Count: <= 0 } && _dataPurchaseVIP is not { Count: > 0 });
        if (Payer is { } payer) rateUsHelper?.Init(payer);
        if (_dataInstagram != null) instagramButton?.SetActive(!_dataInstagram.Value);
    }

    /// <summary>The offer shows as long as its sale runs.</summary>
    public void UpdateTimer()
    {
        // Stopped first so that only one countdown runs, whether the call comes from a show, a
        // purchase change or Tick.
        StopRoutine(_timer);
        // Without a sale the -1 is treated like one that has run out.
        var left = _dataPurchaseVIP?.Reference?.saleRequirement?.Left ?? -1;
        offerButtonPlacer?.Object.SetActive(left > 0 && _dataPurchaseVIP is { Count: <= 0 });
        // The button is already set by now; an inactive window only skips the countdown, which
        // AfterShow takes up again.
        if (left <= 0 || !IsActive) return;
        offerTimeLeft?.Value = left.ToTime();
        _timer = StartRoutine(Tick());
    }

    /// <summary>Over the menu, and back to it.</summary>
    public void OnEditUserNameClick() => Event(Message.SetPage, Page.EditUserName, Page.Base);

    protected override void OnStart()
    {
        base.OnStart();
        UpdateData();
        if (Object.ActiveInHierarchy) UpdateTimer();
    }

    private IEnumerator Tick()
    {
        // Waits once and ends. UpdateTimer starts the next wait, so the chain stops by itself when
        // the sale is over.
        yield return new WaitSeconds(1);
        UpdateTimer();
    }
}
