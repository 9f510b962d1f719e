using Varnok.Engine;

namespace Varnok;

/// <summary>Base of the networks: placements by id, shows that report to the analytics and answer their caller once.</summary>
public abstract class AdsBase : StaticBehaviour, IADS
{
    // The game's ids with the network.
    public string iOSId = "";
    public string androidId = "";

    public List<AdsPlacementBase> placementsList = [];

    /// <summary>Tells the player why there is no reward, whichever window promised it; empty: nothing is said.</summary>
    [ContentKey("text")]
    public string unwatchedKey = "ads_unwatched";

    private Dictionary<string, AdsPlacementBase>? _placements;

    /// <summary>Hears the result of every show.</summary>
    public Action<string, bool>? OnAdsComplete { get; set; }

    public virtual string LogicType => "AppLovin";

    private Dictionary<string, AdsPlacementBase> Placements
    {
        get
        {
            if (_placements != null) return _placements;
            _placements = [];
            foreach (var placement in placementsList) _placements[placement.placementId] = placement;
            return _placements;
        }
    }

    public virtual void Init() => placementsList.ForEach(static placement => placement.Load());

    public virtual void ShowAds(string placementId, Action<bool>? callback)
    {
        if (GetPlacement(placementId) is not { } placement) return;
        if (placement.IsShowing)
        {
            // The one on the screen still has its own caller to answer.
            callback?.Invoke(false);
            return;
        }

        Report("video_ads_available", placement, placement.Ready ? "available" : "not available");
        placement.OnAdsComplete = (id, result) =>
        {
            OnAdsComplete?.Invoke(id, result);
            if (callback is not { } answer) return;
            callback = null;
            // Before the answer, whose own words come later and take the place of these.
            if (!result && placement.AdType == AdType.Rewarded && unwatchedKey.Length > 0) ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, unwatchedKey);
            answer(result);
            if (placement.AdType == AdType.Rewarded) ExtensionsBase.Reaction(StaticType.UI, Message.ResetADSTimer, this);
            Report("video_ads_watch", placement, result ? "watched" : "canceled");
        };
        if (placement.Ready) Report("video_ads_started", placement, "started");
        placement.Show(Object);
    }

    public virtual bool AdAvailable(string placementId) => GetPlacement(placementId)?.Ready == true;

    public virtual void StopAds(string placementId) => GetPlacement(placementId)?.Stop();

    public virtual AdsPlacementBase? GetPlacement(string placementId) => Placements.GetValueOrDefault(placementId);

    private void Report(string name, AdsPlacementBase placement, string result) => Analytics?.SendEvent(name, new Dictionary<string, object>
    {
        ["placement"] = placement.PlacementId,
        ["result"] = result,
        ["ad_type"] = placement.AdType.ToString(),
        ["type"] = placement.LogicType.ToString(),
        ["connection"] = World.Device.IsOnline ? 1 : 0,
    });
}
