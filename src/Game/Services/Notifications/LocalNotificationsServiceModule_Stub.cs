namespace Tidemark.Game;

/// <summary>Does nothing. The game has no other module, so the player gets no reminders.</summary>
public sealed class LocalNotificationsServiceModule_Stub : ILocalNotificationsServiceModule
{
    public LocalNotificationsPermission Permission => LocalNotificationsPermission.NotRequired;

    public Task RunAsync(LocalNotificationsServiceConfig config, CancellationToken token) => Task.CompletedTask;
    public Task RequestPermissionAsync(CancellationToken token) => Task.CompletedTask;
    public void OnBackground() { }
    public void OnForeground() { }
    public void AddNotification(LocalNotification notification) { }
    public void RemoveNotification(LocalNotification notification) { }
    public void RemoveNotification(int id) { }
    public void RemoveAllNotifications() { }
    public void OpenNotificationSettings() { }
}
