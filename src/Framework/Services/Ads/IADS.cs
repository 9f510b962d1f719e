namespace Varnok;

/// <summary>Advertisements by placement.</summary>
public interface IADS
{
    void Init();

    /// <summary>Shows an advertisement and later tells whether the player earned the reward.</summary>
    void ShowAds(string placementId, Action<bool>? callback);

    bool AdAvailable(string placementId);

    void StopAds(string placementId);
}
