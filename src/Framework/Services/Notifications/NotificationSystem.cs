using Varnok.Engine;
using Varnok.NOTIFICATIONS;

namespace Varnok;

/// <summary>Reminds the player of the game, some hours after its last start. Every start schedules the reminders anew.</summary>
public class NotificationSystem : StaticBehaviour, INotifications
{
    public Notification[] startNotifications = [];

    /// <summary>The player's switch.</summary>
    public ReferenceGetter notifications = new(ReferenceType.Bools, "bools.pentrix.notifications");

    public Color color = new(0, 1, 1);

    private INotificationLogic? _logic;
    private DataBool? _wanted;

    public override StaticType StaticType => StaticType.NotificationsQuarnel;

    public virtual void Shedule(string channelId, string title, string text, int minutes) =>
        _logic?.Shedule(channelId, title.Translate(), text.Translate(), minutes, color);

    public virtual void UnShedule() => _logic?.UnShedule();

    public override void Reaction(Message message, object?[] parameters)
    {
        // Reminders speak the player's language.
        if (message == Message.TranslateAll && _wanted != null) OnChangeNotifications();
        if (message != Message.ProfileLoaded || notifications.GetData<DataBool>() is not { } wanted) return;
        Unfollow();
        _wanted = wanted;
        Follow(wanted, OnChangeNotifications);
        OnChangeNotifications();
    }

    /// <summary>A desktop's notifications take the same calls as those of phones with channels.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        _logic = OperatingSystem.IsIOS() ? new iOSNotificationLogic() : new AndroidNotificationLogic();
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        _logic?.Start();
        _logic?.UnShedule();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _logic?.Destroy();
    }

    private void OnChangeNotifications()
    {
        UnShedule();
        if (_wanted is { Value: true }) SheduleAll();
    }

    private void SheduleAll()
    {
        foreach (var notification in startNotifications) notification.Shedule();
    }
}
