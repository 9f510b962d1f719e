namespace Varnok;

/// <summary>The service that tells where players come from. Events mean nothing to it. No game uses it.</summary>
public class AppsFlyerAPI : AnalyticsBase
{
    public string devKey = GameSettings.Text("analytics.attributionKey");

    // The game's ids in the stores.
    public string androidAppId = GameSettings.Text("store.androidId");
    public string iOSAppId = GameSettings.Text("store.iosId");

    public override StaticType StaticType => StaticType.AnalyticsAppsFlyer;
}
