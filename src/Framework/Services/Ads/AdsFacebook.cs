using Varnok.Engine;

namespace Varnok;

/// <summary>The place of this network in the rotation; it has no client. No game uses it.</summary>
public class AdsFacebook : AdsPlaceholder<AdsFacebookPlacement>
{
    public AdsFacebookPlacement[] placementsList = [];

    public override StaticType StaticType => StaticType.AdsFacebook;

    protected override IEnumerable<AdsFacebookPlacement> Listed => placementsList;

    public override void ShowAds(string placementId, Action<bool>? callback)
    {
        Log.Warning("Ads Facebook: SHOW", this);
        base.ShowAds(placementId, callback);
    }
}
