namespace Varnok;

/// <summary>Reminders outside the game's window.</summary>
public interface INotifications
{
    void Shedule(string channelId, string title, string text, int minutes);

    /// <summary>Cancels all that wait.</summary>
    void UnShedule();
}
