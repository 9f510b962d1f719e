namespace Varnok;

/// <summary>The client of a service that collects events.</summary>
public interface IEventClient
{
    /// <summary>Signs the game in with its key.</summary>
    void Initialize(string key);

    void LogEvent(string name, IReadOnlyDictionary<string, object> data);
}
