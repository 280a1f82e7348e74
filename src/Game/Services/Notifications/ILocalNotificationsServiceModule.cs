namespace Tidemark.Game;

/// <summary>Shows reminders on one kind of device.</summary>
public interface ILocalNotificationsServiceModule
{
    LocalNotificationsPermission Permission { get; }
    Task RunAsync(LocalNotificationsServiceConfig config, CancellationToken token);
    Task RequestPermissionAsync(CancellationToken token);
    void OnBackground();
    void OnForeground();
    void AddNotification(LocalNotification notification);
    void RemoveNotification(LocalNotification notification);
    void RemoveNotification(int id);
    void RemoveAllNotifications();
    void OpenNotificationSettings();
}
