/*
 * Overrides nothing, so on iOS scheduling and cancelling have no effect.
 */
namespace Varnok.NOTIFICATIONS;

public class iOSNotificationLogic : NotificationLogic;
