namespace Varnok;

/// <summary>Serves a place of a client that knows places by their names.</summary>
public class AdsLogicIronSource(string placementId, Action<bool> callback) : AdsLogicId(placementId, placementId, callback);
