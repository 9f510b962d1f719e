using Varnok.Engine;

namespace Varnok;

/// <summary>
/// All advertisements of the game. The networks serve in turn, each for as many shows as its quota says; one that has
/// nothing to show is passed over.
/// </summary>
public class AdsContainer : StaticBehaviour, IADS
{
    public List<AdsMediationSettings> advertisements = [];

    /// <summary>Ids by name and platform.</summary>
    public IdSetting[] ids = [];

    /// <summary>Decides when an advertisement may come between two screens.</summary>
    public InterstitialAdsHelper interstitialHelper = new();

    private int _current;

    public override StaticType StaticType => StaticType.AdsManager;

    private AdsMediationSettings Current => advertisements[_current];

    /// <summary>Binds the networks to the player's records and starts them.</summary>
    public virtual void Init()
    {
        foreach (var network in advertisements)
        {
            network.OnChangeOrder = Sort;
            network.Init();
        }

        Sort();
    }

    public virtual void ShowAds(string placementId, Action<bool>? callback)
    {
        if (advertisements.Count == 0) return;
        KeepInside();
        if (advertisements.Count == 1)
        {
            Current.ShowAds(placementId, callback);
            return;
        }

        SkipSpent();
        FindAvailable(placementId);
        // The show counts whether or not there was anything to show. Who hears at once of a failure may ask for the next one.
        var network = Current;
        if (--network.Current <= 0) EndTurn();
        network.ShowAds(placementId, callback);
    }

    /// <summary>Asks one network after the other; the first that has an advertisement is the next to show one.</summary>
    public virtual bool AdAvailable(string placementId)
    {
        if (advertisements.Count == 0) return false;
        KeepInside();
        return FindAvailable(placementId);
    }

    /// <summary>Whichever network shows it: the turn may have passed on since.</summary>
    public virtual void StopAds(string placementId) => advertisements.ForEach(network => network.StopAds(placementId));

    /// <summary>Ends the present network's turn before its time.</summary>
    public void PassOn()
    {
        if (advertisements.Count == 0) return;
        KeepInside();
        EndTurn();
        Log.Info($"Advertisements come from {Current.staticType} now", this);
    }

    /// <summary>An id by its name; empty where there is none for the platform.</summary>
    public string GetId(string name, string platform) => ids.IdOf(name, platform);

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ProfileLoaded:
                Init();
                break;
            case Message.ResetADSTimer:
                interstitialHelper.UpdateTimer();
                break;
            case Message.RequestADS when parameters.Get<RequestADSType>() == RequestADSType.Interstitial:
                interstitialHelper.ShowADS(parameters.Str() ?? "");
                break;
            case Message.RequestADS when parameters.Get<bool>():
                ShowBanner(parameters.Str() ?? "");
                break;
        }
    }

    protected override void OnStart() => Listen(StaticType.UI);

    private void ShowBanner(string placementId)
    {
        if (!interstitialHelper.CheckAvailable() || !interstitialHelper.BannerEnabled) StopAds(placementId);
        else if (AdAvailable(placementId)) ShowAds(placementId, null);
    }

    /// <summary>Networks of the same order stay as they are.</summary>
    private void Sort() => advertisements = [.. advertisements.OrderBy(static network => network.Order)];

    private void KeepInside()
    {
        if (_current >= advertisements.Count) _current = 0;
    }

    private void SkipSpent()
    {
        for (var i = 0; i < advertisements.Count; i++)
        {
            if (Current.Current >= 1) return;
            EndTurn();
        }

        Log.Error("All ads counts is ZERO", this);
    }

    /// <summary>Ends where it began if no network has an advertisement.</summary>
    private bool FindAvailable(string placementId)
    {
        for (var i = 0; i < advertisements.Count; i++)
        {
            if (Current.AdAvailable(placementId)) return true;
            Advance();
        }

        return false;
    }

    private void EndTurn()
    {
        Current.Current = Current.Max;
        Advance();
    }

    private void Advance() => _current = (_current + 1) % advertisements.Count;
}
