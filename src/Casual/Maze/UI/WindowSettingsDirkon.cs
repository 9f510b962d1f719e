using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The maze game's settings. Who has rated the game or removed advertisements is not asked again.</summary>
public class WindowSettingsDirkon : Window
{
    private const float HeightWithoutRating = 900;

    public RectTransform? bgrRect;
    public Button? btnClose;
    public Button? btnAds;
    public Button? btnRateUs;
    public string dataPurchaseAdsId = "brisvane.talmoray.removeads";

    public override void Init()
    {
        base.Init();
        btnClose.OnPress(static () => Pages.Open(Page.Base));
        btnAds.OnPress(static () => Pages.Open(Page.NoAds, Page.Settings));
        btnRateUs.OnPress(static () => Pages.Open(Page.RateUs));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        btnAds?.Object.SetActive(GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseAdsId) is { Count: 0 });
        if (GetData<DataBool>(ReferenceType.Bools, "bools.rateUs") is not { Value: true }) return;
        bgrRect?.SizeDelta = bgrRect.SizeDelta with { Y = HeightWithoutRating };
        btnRateUs?.Object.SetActive(false);
    }
}
