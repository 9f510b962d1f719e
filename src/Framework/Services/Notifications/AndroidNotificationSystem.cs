namespace Varnok;

/// <summary>Schedules only what it is called for, and no reminders of its own. No game uses it.</summary>
public class AndroidNotificationSystem : NotificationSystem
{
    protected override void OnStart() { }
}
