using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Keeps an advertisement at hand: after every show and every failure it asks the mediation client for the next one. Its
/// result goes to the place that showed it, also where several places share an ad unit.
/// </summary>
public abstract class AdsLogicAppLovinFullScreen : AdsLogicId
{
    private const float SecondsToRetry = 3;

    private readonly AdType _format;
    private bool _isShowing;

    protected AdsLogicAppLovinFullScreen(AdType format, string placementId, string platformId, Action<bool> callback) : base(placementId, platformId, callback)
    {
        _format = format;
        Client.Happened += Hear;
    }

    public override bool Ready => Client.IsReady(_format, PlatformId);

    public override bool IsShowing => _isShowing;

    private static IAdsClient Client => OutsideClients.Ads;

    public override void Load(params object?[] parameters) => Client.Load(_format, PlatformId);

    public override void Show(params object?[] parameters)
    {
        if (Ready)
        {
            _isShowing = true;
            Client.Show(_format, PlatformId);
            return;
        }

        OnNothingToShow();
        Load();
    }

    /// <summary>Asks again a little later, unless there is an advertisement already.</summary>
    public void TryToLoad()
    {
        if (!Ready) VelmoreBase.Coroutines?.StartStaticCoroutine(this, LoadLater());
    }

    protected virtual void OnNothingToShow() { }

    /// <summary>Something happened to an advertisement of the ad unit.</summary>
    protected abstract void React(AdEvent happened);

    /// <summary>Answers the present show; whatever comes after that is not its result any more.</summary>
    protected void Answer(bool result)
    {
        if (!EndShow()) return;
        Callback(result);
    }

    /// <summary>Ends the present show without an answer; false if there is none.</summary>
    protected bool EndShow()
    {
        var was = _isShowing;
        _isShowing = false;
        return was;
    }

    private void Hear(AdEvent happened)
    {
        if (happened.Format == _format && happened.Unit == PlatformId) React(happened);
    }

    private IEnumerator LoadLater()
    {
        yield return new WaitSeconds(SecondsToRetry);
        Load();
    }
}
