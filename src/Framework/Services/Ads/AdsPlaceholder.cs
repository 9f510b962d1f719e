namespace Varnok;

/// <summary>Base of networks without a client: they have a place in the rotation and never an advertisement.</summary>
public abstract class AdsPlaceholder<TPlacement> : StaticBehaviour, IADS where TPlacement : AdsPlacement, new()
{
    private Dictionary<string, TPlacement>? _placements;

    /// <summary>Would hear the result of every show.</summary>
    public Action<string, bool>? OnAdsComplete { get; set; }

    public Dictionary<string, TPlacement> Placements
    {
        get
        {
            if (_placements != null) return _placements;
            _placements = [];
            foreach (var placement in Listed) _placements[placement.placementId] = placement;
            return _placements;
        }
    }

    /// <summary>The places that the content names.</summary>
    protected virtual IEnumerable<TPlacement> Listed => [];

    public virtual void Init() { }

    public virtual bool AdAvailable(string placementId) => false;

    public virtual void ShowAds(string placementId, Action<bool>? callback)
    {
        if (!Placements.TryGetValue(placementId, out var placement)) Placements[placementId] = placement = new TPlacement { placementId = placementId };
        placement.OnAdsComplete = (id, result) =>
        {
            OnAdsComplete?.Invoke(id, result);
            callback?.Invoke(result);
        };
    }

    public virtual void StopAds(string placementId) { }
}
