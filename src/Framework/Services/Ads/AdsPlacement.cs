namespace Varnok;

/// <summary>A place for advertisements of a network that has no client.</summary>
public class AdsPlacement
{
    public string placementId = "";

    public Action<string, bool>? OnAdsComplete { get; set; }
}
