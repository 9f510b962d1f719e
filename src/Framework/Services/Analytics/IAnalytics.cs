namespace Varnok;

/// <summary>Receives the events of the game.</summary>
public interface IAnalytics
{
    void SendEvent(string eventName, Dictionary<string, object> data);

    void SendADS(string eventName, Dictionary<string, object> data);
}
