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

    private DataLong? dataPeoplesBonus;
    private DataPurchase? dataPurchaseADS;
    private DataPurchase? dataPurchaseVIP;
    private DataBool? dataInstagram;
    private Routine? timer;

    public override void Init()
    {
        base.Init();
        dataPeoplesBonus = GetData<DataLong>(ReferenceType.Longs, dataPeoplesBonusId);
        dataPurchaseADS = GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseRemoveAdsId);
        dataPurchaseVIP = GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseVIPId);
        dataInstagram = GetData<DataBool>(ReferenceType.Bools, instagramOpenId);
        editUserNicknameButton.OnPress(OnEditUserNameClick);
        dataPeoplesBonus?.OnChangedItem += UpdateData;
        dataPurchaseADS?.OnChangedItem += UpdateData;
        dataPurchaseVIP?.OnChangedItem += UpdateTimer;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateData();
        UpdateTimer();
    }

    public void UpdateData()
    {
        if (dataPeoplesBonus != null) peoplesBonusPlacer?.Object.SetActive(dataPeoplesBonus.Value == 0);
        getFreeADSButtonPlacer?.Object.SetActive(dataPurchaseADS is { Count: <= 0 } && dataPurchaseVIP is not { Count: > 0 });
        if (Payer is { } payer) rateUsHelper?.Init(payer);
        if (dataInstagram != null) instagramButton?.SetActive(!dataInstagram.Value);
    }

    /// <summary>The offer shows as long as its sale runs.</summary>
    public void UpdateTimer()
    {
        StopRoutine(timer);
        var left = dataPurchaseVIP?.Reference?.saleRequirement?.Left ?? -1;
        offerButtonPlacer?.Object.SetActive(left > 0 && dataPurchaseVIP is { Count: <= 0 });
        if (left <= 0 || !IsActive) return;
        offerTimeLeft?.Value = left.ToTime();
        timer = StartRoutine(Tick());
    }

    /// <summary>Over the menu, and back to it.</summary>
    public void OnEditUserNameClick() => Event(Message.SetPage, Page.EditUserName, Page.Base);

    protected override void OnStart()
    {
        base.OnStart();
        UpdateData();
        if (Object.ActiveInHierarchy) UpdateTimer();
    }

    protected override void OnDestroy()
    {
        dataPeoplesBonus?.OnChangedItem -= UpdateData;
        dataPurchaseADS?.OnChangedItem -= UpdateData;
        dataPurchaseVIP?.OnChangedItem -= UpdateTimer;
        base.OnDestroy();
    }

    private IEnumerator Tick()
    {
        yield return new WaitSeconds(1);
        UpdateTimer();
    }
}
