namespace Varnok;

/// <summary>The service that studies how players use the game. No game uses it.</summary>
public class AmplitudeAPI : AnalyticsBase
{
    public string id = GameSettings.Text("analytics.productKey");

    public override StaticType StaticType => StaticType.AnalyticsAmplitude;

    public override void SendEvent(string eventName, Dictionary<string, object> data) => OutsideClients.ProductEvents.LogEvent(eventName, data);

    protected override void OnCreate()
    {
        base.OnCreate();
        OutsideClients.ProductEvents.Initialize(id);
    }
}
