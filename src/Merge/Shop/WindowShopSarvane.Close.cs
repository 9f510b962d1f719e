using Varnok.Engine;

namespace Varnok;

/// <summary>What may follow a visit to the shop: an advertisement, and once a day the offer to play without them.</summary>
public partial class WindowShopSarvane
{
    private const double FirstSeconds = 30;

    public ReferencePriceAds priceShopCloseAds = new();

    [ContentKey("row")]
    public string dataResourceCloseCounterId = "resources.shopCloseCount";

    [ContentKey("row")]
    public string dataPurchaseRemoveAdsId = "olvantis.dovecrest.purchases.adsremove";

    [ContentKey("row")]
    public string dataPurchaseVIPId = "olvantis.dovecrest.purchases.vip";

    /// <summary>The day of the year on which that offer was last made.</summary>
    [ContentKey("row")]
    public string getFreeADSDateTimeId = "longs.removeadsDate";

    /// <summary>The number that says after how many visits an advertisement comes; 0 is never.</summary>
    [ContentKey("row")]
    public string dataPeriodId = "longs.ads.onclosesshop";

    private DataLong? _lastADSShowDate;
    private bool _wasShown;

    private void ShowADS()
    {
        if (World.Time.Now <= FirstSeconds || Payer is not { } payer) return;
        if (GetData<DataResource>(ReferenceType.Resources, dataResourceCloseCounterId) is not { } closed) return;
        closed.Increment(1);
        var period = GetData<DataLong>(ReferenceType.Longs, dataPeriodId)?.Value ?? 0;
        if (period <= 0 || (long)closed.Value % period != 0 || IsBought(dataPurchaseRemoveAdsId) || IsBought(dataPurchaseVIPId)) return;
        priceShopCloseAds.Pay(payer, OnPayAds);
    }

    private void OnPayAds(bool result)
    {
        var today = World.Device.LocalNow.DayOfYear;
        if (_lastADSShowDate == null || _lastADSShowDate.Value == today) return;
        _lastADSShowDate.Set(today);
        // The page on which the shop closes is still being shown: the offer comes after it.
        Pages.Queue(now: true, Page.RemoveAds);
    }

    private static bool IsBought(string id) => GetData<DataPurchase>(ReferenceType.Purchases, id) is { Count: > 0 };
}
