namespace Varnok;

public class AdsLogicIronSourceInterstitial(string placementId, Action<bool> callback) : AdsLogicIronSource(placementId, callback);
