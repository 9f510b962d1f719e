namespace Varnok;

/// <summary>A service that receives the game's events, once it has a client. No game uses it.</summary>
public class AppMetricaAPI : AnalyticsBase
{
    public override StaticType StaticType => StaticType.AnalyticsAppMetrica;
}
