using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Advertisements with a reward: every show is answered once, with whether the reward was earned.</summary>
public class AdsLogicAppLovinRewarded(string placementId, string platformId, Action<bool> callback)
    : AdsLogicAppLovinFullScreen(AdType.Rewarded, placementId, platformId, callback)
{
    protected override void OnNothingToShow() => Callback(false);

    protected override void React(AdEvent happened)
    {
        switch (happened.Kind)
        {
            case AdEventKind.Rewarded:
                Log.Info($"OnRewardedAdReceivedRewardEvent: {happened.Label}=>{happened.Amount.ToString(CultureInfo.InvariantCulture)}");
                Answer(true);
                TryToLoad();
                break;
            case AdEventKind.LoadFailed:
                Log.Warning($"OnRewardedAdLoadFailedEvent! {happened.Unit}");
                TryToLoad();
                break;
            case AdEventKind.Loaded:
                Log.Info("OnRewardedAdLoadedEvent!");
                break;
            case AdEventKind.Hidden:
                Log.Info("OnRewardedAdHiddenEvent!");
                Answer(false);
                TryToLoad();
                break;
            case AdEventKind.DisplayFailed:
                Log.Warning("OnRewardedAdFailedToDisplayEvent!");
                Answer(false);
                TryToLoad();
                break;
            case AdEventKind.Displayed:
                Log.Info("OnRewardedAdDisplayedEvent!");
                break;
            case AdEventKind.Clicked:
                Log.Info("OnRewardedAdClickedEvent!");
                break;
        }
    }
}
