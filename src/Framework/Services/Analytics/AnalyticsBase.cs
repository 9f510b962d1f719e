namespace Varnok;

/// <summary>Base of the services that receive events; this one drops them.</summary>
public class AnalyticsBase : StaticBehaviour, IAnalytics
{
    public override StaticType StaticType => StaticType.Analytics;

    public virtual void SendEvent(string eventName, Dictionary<string, object> data) { }

    public virtual void SendADS(string eventName, Dictionary<string, object> data) { }
}
