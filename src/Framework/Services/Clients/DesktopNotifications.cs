using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Notifications of a desktop, which can schedule none: they come while the game runs and are forgotten when it ends. Who
/// is playing sees none.
/// </summary>
public sealed class DesktopNotifications : Component, INotificationCentre
{
    private readonly List<(int Id, string Channel, NotificationContent Content)> _waiting = [];
    private int _lastId;
    private bool _isPlaying = true;

    public event Action<string>? Received;

    /// <summary>A desktop has no channels.</summary>
    public void RegisterChannel(NotificationChannel channel) { }

    public int Send(NotificationContent notification, string channelId)
    {
        _waiting.Add((++_lastId, channelId, notification));
        return _lastId;
    }

    public void Cancel(int id) => _waiting.RemoveAll(entry => entry.Id == id);

    public void CancelAll() => _waiting.Clear();

    protected override void OnCreate() => World.FocusChanged += OnFocus;

    protected override void OnDestroy() => World.FocusChanged -= OnFocus;

    protected override void OnFrame()
    {
        for (var i = _waiting.Count - 1; i >= 0; i--)
        {
            // Whoever hears of one may cancel others.
            if (i >= _waiting.Count || _waiting[i].Content.FireTime > World.Device.LocalNow) continue;
            var (_, channel, content) = _waiting[i];
            _waiting.RemoveAt(i);
            if (!_isPlaying) World.Device.Notify(content.Title, content.Text, World.Content.Find("pictures", content.LargeIcon, ".svg"));
            Log.Info($"Notification: {content.Title}. {content.Text}", this);
            Received?.Invoke(channel);
        }
    }

    private void OnFocus(bool focused) => _isPlaying = focused;
}
