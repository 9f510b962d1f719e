/*
 * Answers every call by doing nothing, through virtual methods, so that a platform's class
 * overrides only the calls it can serve.
 */
using Varnok.Engine;

namespace Varnok.NOTIFICATIONS;

/// <summary>A platform without notifications.</summary>
public class NotificationLogic : INotificationLogic
{
    public virtual void Start() { }

    public virtual void Destroy() { }

    public virtual void UnShedule() { }

    public virtual void UnShedule(int notificationId) { }

    public virtual void Shedule(string channelId, string title, string text, int minutes, Color color) { }
}
