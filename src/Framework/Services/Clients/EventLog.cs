using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Writes events into the log in place of sending them.</summary>
public sealed class EventLog : IEventClient
{
    public void Initialize(string key) { }

    public void LogEvent(string name, IReadOnlyDictionary<string, object> data) =>
        Log.Info($"Event {name}: {string.Join(", ", data.Select(static entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key}={entry.Value}")))}");
}
