using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The clients of outside services. Each is a local stand-in until a build that has the real one puts it here, before
/// the services start.
/// </summary>
public static class OutsideClients
{
    private static readonly PerWorld<IAdsClient> AdsClient = new();
    private static readonly PerWorld<IEventClient> GameEventsClient = new();
    private static readonly PerWorld<IEventClient> ProductEventsClient = new();
    private static readonly PerWorld<ISocialClient> SocialClient = new();
    private static readonly PerWorld<IRemoteSettings> RemoteSettingsClient = new();
    private static readonly PerWorld<INotificationCentre> NotificationsClient = new();
    private static readonly PerWorld<IVibrator> VibratorClient = new();

    public static IAdsClient Ads
    {
        get => AdsClient.Value ??= StandIn<AdsStandIn>();
        set => AdsClient.Value = value;
    }

    /// <summary>The service that belongs to the game itself.</summary>
    public static IEventClient GameEvents
    {
        get => GameEventsClient.Value ??= new EventLog();
        set => GameEventsClient.Value = value;
    }

    /// <summary>The service that studies how players use the game.</summary>
    public static IEventClient ProductEvents
    {
        get => ProductEventsClient.Value ??= new EventLog();
        set => ProductEventsClient.Value = value;
    }

    public static ISocialClient Social
    {
        get => SocialClient.Value ??= StandIn<SocialStandIn>();
        set => SocialClient.Value = value;
    }

    public static IRemoteSettings RemoteSettings
    {
        get => RemoteSettingsClient.Value ??= StandIn<RemoteSettingsFile>();
        set => RemoteSettingsClient.Value = value;
    }

    public static INotificationCentre Notifications
    {
        get => NotificationsClient.Value ??= StandIn<DesktopNotifications>();
        set => NotificationsClient.Value = value;
    }

    public static IVibrator Vibrator
    {
        get => VibratorClient.Value ??= new VibratorLog();
        set => VibratorClient.Value = value;
    }

    private static T StandIn<T>() where T : Component, new()
    {
        var item = new SceneObject(typeof(T).Name);
        item.SurviveScenes();
        return item.AddComponent<T>();
    }
}
