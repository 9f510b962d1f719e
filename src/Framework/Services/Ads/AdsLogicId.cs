namespace Varnok;

/// <summary>Serves a place that its client knows by an id.</summary>
public class AdsLogicId(string placementId, string platformId, Action<bool> callback) : AdsLogicBase
{
    /// <summary>The place's name in the game.</summary>
    protected string PlacementId => placementId;

    /// <summary>The place's id with the client.</summary>
    protected string PlatformId => platformId;

    /// <summary>Takes the result of a show.</summary>
    protected Action<bool> Callback => callback;
}
