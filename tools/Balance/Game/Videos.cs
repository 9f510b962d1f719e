namespace Varnok.Balance;

/// <summary>Advertisements that are always there and always watched to the end.</summary>
public sealed class Videos : StaticBehaviour, IADS
{
    public override StaticType StaticType => StaticType.AdsManager;

    public int Watched { get; private set; }

    public void Init() { }

    public bool AdAvailable(string placementId) => true;

    public void ShowAds(string placementId, Action<bool>? callback)
    {
        Watched++;
        callback?.Invoke(true);
    }

    public void StopAds(string placementId) { }
}
