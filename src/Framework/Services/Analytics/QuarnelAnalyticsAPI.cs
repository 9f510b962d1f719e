namespace Varnok;

/// <summary>The game's own event service. It wants the event's name among the values too.</summary>
public class QuarnelAnalyticsAPI : AnalyticsBase
{
    public override StaticType StaticType => StaticType.AnalyticsQuarnel;

    public override void SendEvent(string eventName, Dictionary<string, object> data)
    {
        data["eventName"] = eventName;
        OutsideClients.GameEvents.LogEvent(eventName, data);
    }
}
