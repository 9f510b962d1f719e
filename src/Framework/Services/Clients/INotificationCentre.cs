using Varnok.Engine;

namespace Varnok;

/// <summary>The system's notifications, shown at a time that the game names.</summary>
public interface INotificationCentre
{
    /// <summary>A notification was shown while the game runs; the parameter is its channel.</summary>
    event Action<string>? Received;

    void RegisterChannel(NotificationChannel channel);

    /// <summary>Schedules a notification and gives its id.</summary>
    int Send(NotificationContent notification, string channelId);

    void Cancel(int id);

    void CancelAll();
}

/// <summary>A kind of notification that the player may switch off in the system. An importance of 3 is the usual one.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance);

public sealed record NotificationContent(string Title, string Text, string SmallIcon, string LargeIcon, DateTime FireTime, Color Color, bool ShowTimestamp);
