using Varnok.Engine;

namespace Varnok;

/// <summary>Takes every event of the game, adds how long the player has been playing, and hands it to the listed services.</summary>
public class Analytics : AnalyticsBase
{
    public List<StaticType> eventsAnalitycs = [StaticType.AnalyticsAppMetrica];

    /// <summary>Writes the time since the player's first start into the event.</summary>
    public override void SendEvent(string eventName, Dictionary<string, object> data)
    {
        data["play_time"] = ExtensionMethods.CurrentTime() - (Profile?.RegistrationDate ?? ExtensionMethods.CurrentTime());
        foreach (var key in eventsAnalitycs)
        {
            if (ExtensionsBase.Instance<IAnalytics>(key) is { } service) service.SendEvent(eventName, data);
            else Log.Error($"Analytics {key} is null", this);
        }
    }

    public override void SendADS(string eventName, Dictionary<string, object> data)
    {
        foreach (var key in eventsAnalitycs) ExtensionsBase.Instance<IAnalytics>(key)?.SendADS(eventName, data);
    }
}
