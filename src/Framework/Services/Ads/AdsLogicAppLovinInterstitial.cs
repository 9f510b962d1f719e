using Varnok.Engine;

namespace Varnok;

/// <summary>Advertisements between two screens: answered when one appears, and not at all when none does.</summary>
public class AdsLogicAppLovinInterstitial(string placementId, string platformId, Action<bool> callback)
    : AdsLogicAppLovinFullScreen(AdType.Interstitial, placementId, platformId, callback)
{
    protected override void React(AdEvent happened)
    {
        switch (happened.Kind)
        {
            case AdEventKind.Loaded:
                Log.Info($"OnInterstitialLoadedEvent: {happened.Unit}");
                break;
            case AdEventKind.LoadFailed:
                Log.Warning($"OnInterstitialFailedEvent: {happened.Unit}=>{happened.Code}");
                TryToLoad();
                break;
            case AdEventKind.DisplayFailed:
                Log.Warning($"InterstitialFailedToDisplayEvent: {happened.Unit}=>{happened.Code}");
                EndShow();
                TryToLoad();
                break;
            case AdEventKind.Hidden:
                Log.Info($"OnInterstitialDismissedEvent: {happened.Unit}");
                TryToLoad();
                break;
            case AdEventKind.Displayed:
                Log.Info($"OnInterstitialDisplayedEvent: {happened.Unit}");
                Answer(true);
                TryToLoad();
                break;
            case AdEventKind.Clicked:
                Log.Info($"OnInterstitialClicked: {happened.Unit}");
                break;
        }
    }
}
