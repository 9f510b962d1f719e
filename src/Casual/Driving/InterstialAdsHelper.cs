using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>
/// A simpler pacing of advertisements than <see cref="InterstitialAdsHelper"/>: after so many requests every so manieth
/// one is granted, and once a day the player is offered to have them removed. No game uses it.
/// </summary>
public class InterstialAdsHelper
{
    /// <summary>Purchases that remove advertisements.</summary>
    public ReferenceGetter[] purchasesAds = [];

    public ReferencePriceAds? priceBattleCompleteAds;

    private readonly ReferenceGetter _minCount = new(ReferenceType.Longs, "longs.ads.minrequestnumber");
    private readonly ReferenceGetter _freqAds = new(ReferenceType.Longs, "longs.ads.freq");
    private readonly ReferenceGetter _endsCount = new(ReferenceType.Longs, "longs.ads.currentrequestnumber");
    private readonly ReferenceGetter _lastADSShowDate = new(ReferenceType.Longs, "longs.ads.lastday");
    private readonly ReferenceGetter _bannerEnabled = new(ReferenceType.Longs, "longs.ads.banner.enabled");

    public bool BannerEnabled => _bannerEnabled.GetData<DataLong>() is { Value: > 0 };

    public virtual bool CheckAvailable() => !Array.Exists(purchasesAds, static offer => offer.GetData<DataPurchase>() is { Count: > 0 });

    /// <summary>Counts the request and tells whether it is granted.</summary>
    public virtual bool Check()
    {
        if (_endsCount.GetData<DataLong>() is not { } count) return false;
        count.Set(count.Value + 1);
        return count.Value >= (_minCount.GetData<DataLong>()?.Value ?? 0) && count.Value % Math.Max(_freqAds.GetData<DataLong>()?.Value ?? 1, 1) == 0;
    }

    public virtual bool ShowADS() =>
        CheckAvailable() && Check() && VelmoreBase.Payer is { } payer && priceBattleCompleteAds?.Pay(payer, OnPayAds) == true;

    public void OnPayAds(bool result)
    {
        var today = World.Current.Device.LocalNow.DayOfYear;
        if (_lastADSShowDate.GetData<DataLong>() is not { } last || last.Value == today) return;
        last.Set(today);
        Pages.Open(Page.RemoveAds);
    }
}
