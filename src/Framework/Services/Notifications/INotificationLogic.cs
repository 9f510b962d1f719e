using Varnok.Engine;

namespace Varnok.NOTIFICATIONS;

/// <summary>Notifications of one platform.</summary>
public interface INotificationLogic
{
    void Start();

    void Destroy();

    /// <summary>Cancels all that wait.</summary>
    void UnShedule();

    void UnShedule(int notificationId);

    void Shedule(string channelId, string title, string text, int minutes, Color color);
}
