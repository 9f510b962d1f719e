namespace Varnok;

/// <summary>When a reminder comes, counted from the start of the game.</summary>
public class NotificationPart
{
    private const int MinutesOfHour = 60;

    /// <summary>Groups reminders in the system's settings and in the analytics.</summary>
    public string channelId = "";

    public float hours;
    public bool available = true;

    public void Shedule(string title, string text)
    {
        if (!available) return;
        ExtensionsBase.Instance<INotifications>(StaticType.NotificationsQuarnel)?.Shedule(channelId, title.Translate(), text.Translate(), (int)(hours * MinutesOfHour));
    }
}
