/*
 * Hands one title and text to every part, and each part that is available schedules a reminder of
 * its own.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A reminder, which may come several times.</summary>
public class Notification
{
    [ContentKey("text")]
    public string title = "";

    [ContentKey("text")]
    public string text = "";

    public NotificationPart[] parts = [];

    public void Shedule()
    {
        foreach (var part in parts) part.Shedule(title, text);
    }
}
