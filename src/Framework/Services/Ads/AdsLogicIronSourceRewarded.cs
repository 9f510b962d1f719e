using Varnok.Engine;

namespace Varnok;

public class AdsLogicIronSourceRewarded(string placementId, Action<bool> callback) : AdsLogicIronSource(placementId, callback)
{
    public override void Show(params object?[] parameters) => Log.Warning($"{PlacementId} Show");
}
