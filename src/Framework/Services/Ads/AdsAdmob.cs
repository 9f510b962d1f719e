using Varnok.Engine;

namespace Varnok;

/// <summary>The place of this network in the rotation; it has no client. No game uses it.</summary>
public class AdsAdmob : AdsPlaceholder<AdsAdmobPlacement>
{
    // The game's ids with the network.
    public string iOSId = "";
    public string androidId = GameSettings.Text("ads.admob.androidId");

    public AdsAdmobPlacement[] placementsList = [];

    public override StaticType StaticType => StaticType.AdsAdmob;

    protected override IEnumerable<AdsAdmobPlacement> Listed => placementsList;

    public override void ShowAds(string placementId, Action<bool>? callback)
    {
        Log.Warning("Ads Admob: SHOW", this);
        base.ShowAds(placementId, callback);
    }
}
