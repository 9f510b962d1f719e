using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>A banner at the lower edge, which appears a moment after it was asked for.</summary>
public class AdsLogicAppLovinBanner : AdsLogicId
{
    private const float SecondsToShow = 1;

    private bool _show;

    public AdsLogicAppLovinBanner(string placementId, string platformId, Action<bool> callback) : base(placementId, platformId, callback)
    {
        Log.Info("BANNER CREATE");
        Client.CreateBanner(platformId);
        Client.SetBannerPlacement(platformId, placementId);
        Client.SetBannerColor(platformId, Color.White);
    }

    public override bool Ready => !_show;

    private static IAdsClient Client => OutsideClients.Ads;

    public override void Show(params object?[] parameters)
    {
        if (_show) return;
        _show = true;
        VelmoreBase.Coroutines?.StartStaticCoroutine(this, ShowLater());
    }

    /// <summary>Hides the banner, or keeps one away that is about to appear.</summary>
    public override void Stop()
    {
        if (!_show) return;
        _show = false;
        VelmoreBase.Coroutines?.StopStaticCoroutine(this);
        Client.HideBanner(PlatformId);
        Log.Info("BANNER OFF");
    }

    private IEnumerator ShowLater()
    {
        yield return new WaitSeconds(SecondsToShow);
        Client.ShowBanner(PlatformId);
        Log.Info("BANNER ON");
    }
}
