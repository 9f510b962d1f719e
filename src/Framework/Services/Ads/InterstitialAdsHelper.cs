using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Decides whether an advertisement may come between two screens: none for players who had them removed, not too often,
/// and not too soon after the last one.
/// </summary>
public class InterstitialAdsHelper
{
    private const long UsualDelay = 45;

    /// <summary>Offers that remove advertisements.</summary>
    public ReferenceGetter[] purchasesAds = [];

    /// <summary>Any offer at all removes them.</summary>
    public bool removeAdsByAnyPurchase;

    public InterstitialFrequenceSystem frequence = new();

    /// <summary>Offer to remove advertisements after one, once a day.</summary>
    [Opens(Page.RemoveAds)]
    public bool showRemoveAdsDialogue = true;

    /// <summary>Day of the year of the last such offer.</summary>
    public ReferenceGetter lastADSShowDate = new(ReferenceType.Longs, "longs.ads.lastday");

    public ReferenceGetter bannerEnabled = new(ReferenceType.Longs, "longs.ads.banner.enabled");

    /// <summary>Least number of seconds between two advertisements.</summary>
    public ReferenceGetter seconds = new(ReferenceType.Longs, "longs.ads.interstitial.delay");

    /// <summary>Keeps the moment of the last one.</summary>
    public RequirementTimeResource timeDelay = new();

    /// <summary>Its placement is what is shown.</summary>
    public ReferencePriceAds? priceBattleCompleteAds;

    public bool enabled = true;

    public bool BannerEnabled => bannerEnabled.GetData<DataLong>() is { Value: > 0 };

    /// <summary>False once the player has had advertisements removed.</summary>
    public virtual bool CheckAvailable() => removeAdsByAnyPurchase
        ? ExtensionsBase.GetDatas<DataPurchases>(ReferenceType.Purchases) is not { AnyPurchased: true }
        : !Array.Exists(purchasesAds, static offer => offer.GetData<DataPurchase>() is { Count: > 0 });

    /// <summary>Counts the request and tells whether it may be granted; if so, the delay starts again.</summary>
    public virtual bool Check(string placement)
    {
        if (!enabled || VelmoreBase.Payer is not { } payer || !frequence.Check(placement)) return false;
        if (seconds.GetData<DataLong>() is { Value: 0 } delay) delay.Set(UsualDelay);
        timeDelay.Seconds = seconds.GetData<DataLong>()?.Value ?? UsualDelay;
        if (!timeDelay.Check(payer)) return false;
        timeDelay.Update(payer);
        return true;
    }

    /// <summary>Shows an advertisement if it is time for one; tells whether it was asked for.</summary>
    public virtual bool ShowADS(string placement)
    {
        if (!CheckAvailable() || !Check(placement)) return false;
        if (priceBattleCompleteAds is not { } price || VelmoreBase.Payer is not { } payer || !price.Pay(payer, OnPayAds)) return false;
        VelmoreBase.Analytics?.SendEvent("video_ads_requested", new Dictionary<string, object>
        {
            ["ad_type"] = AdType.Interstitial.ToString(),
            ["placement"] = $"{price.placementId}_{placement}",
        });
        return true;
    }

    /// <summary>Starts the delay again, as after an advertisement that the player asked for.</summary>
    public void UpdateTimer()
    {
        if (VelmoreBase.Payer is { } payer) timeDelay.Update(payer);
    }

    /// <summary>Puts the next advertisement off.</summary>
    public void IncrementTimer(double delta)
    {
        if (VelmoreBase.Payer is { } payer) timeDelay.Increment(payer, delta);
    }

    /// <summary>Offers to remove advertisements when the screen is free, whatever became of this one.</summary>
    public void OnPayAds(bool result)
    {
        var today = World.Current.Device.LocalNow.DayOfYear;
        if (!showRemoveAdsDialogue || lastADSShowDate.GetData<DataLong>() is not { } last || last.Value == today) return;
        last.Set(today);
        Pages.Queue(now: false, Page.RemoveAds);
    }
}
