using Varnok.Engine;

namespace Varnok.NOTIFICATIONS;

/// <summary>Notifications on channels. Each that is scheduled or seen is reported to the analytics.</summary>
public class AndroidNotificationLogic(bool isDevelopment = AndroidNotificationLogic.IsDevelopment) : NotificationLogic
{
    // While the game is being made, an hour passes in a minute.
    private const int HasteOfDevelopment = 60;
    private const int UsualImportance = 3;
#if DEBUG
    private const bool IsDevelopment = true;
#else
    private const bool IsDevelopment = false;
#endif

    private readonly Dictionary<string, NotificationChannel> _channels = [];

    private static INotificationCentre Centre => OutsideClients.Notifications;

    public override void Start() => Centre.Received += OnReceived;

    public override void Destroy() => Centre.Received -= OnReceived;

    public override void UnShedule() => Centre.CancelAll();

    public override void UnShedule(int notificationId) => Centre.Cancel(notificationId);

    public override void Shedule(string channelId, string title, string text, int minutes, Color color)
    {
        if (!_channels.ContainsKey(channelId))
        {
            var channel = new NotificationChannel(channelId, $"Channel {channelId}", "Generic notifications", UsualImportance);
            _channels[channelId] = channel;
            Centre.RegisterChannel(channel);
        }

        var time = World.Current.Device.LocalNow.AddMinutes(isDevelopment ? minutes / HasteOfDevelopment : minutes);
        Centre.Send(new NotificationContent(title, text, "icon_small", "icon_common", time, color, ShowTimestamp: true), channelId);
        Report(channelId, "shedule");
    }

    private static void OnReceived(string channelId) => Report(channelId, "receive");

    private static void Report(string channelId, string status) =>
        VelmoreBase.Analytics?.SendEvent("notification", new Dictionary<string, object> { ["id"] = channelId, ["status"] = status });
}
