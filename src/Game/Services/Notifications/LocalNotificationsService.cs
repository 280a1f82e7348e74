namespace Tidemark.Game;

/// <summary>Lets the device remind the player of the game.</summary>
public sealed class LocalNotificationsService
{
    private ILocalNotificationsServiceModule? _module;

    public static LocalNotificationsService Instance => World.Current.State<LocalNotificationsService>();

    public bool IsReady { get; private set; }
    public LocalNotificationsPermission Permission => _module?.Permission ?? LocalNotificationsPermission.NotDetermined;

    /// <summary>The module that shows reminders; null until it can be used.</summary>
    private ILocalNotificationsServiceModule? Ready => IsReady ? _module : null;

    /// <param name="module">Shows the reminders on this device; without it there are none.</param>
    public async Task RunAsync(IAppHostObject home, LocalNotificationsServiceConfig config, CancellationToken token, ILocalNotificationsServiceModule? module = null)
    {
        _module = module ?? new LocalNotificationsServiceModule_Stub();
        try
        {
            await _module.RunAsync(config, token);
            IsReady = true;
        }
        catch (Exception error)
        {
            Log.Error($"Failed to run LocalNotificationsService.\n{error}", error);
            return;
        }
        home.CreateChild<LocalNotificationsEventsHandler>(nameof(LocalNotificationsEventsHandler));
        OnForeground();
        if (config.RemoveAllNotificationsOnStart)
            _module.RemoveAllNotifications();
    }

    public Task RequestPermissionAsync(CancellationToken token) => Ready?.RequestPermissionAsync(token) ?? Task.CompletedTask;
    public void AddNotification(LocalNotification notification) => Ready?.AddNotification(notification);
    public void RemoveNotification(LocalNotification notification) => Ready?.RemoveNotification(notification);
    public void RemoveNotification(int id) => Ready?.RemoveNotification(id);
    public void RemoveAllNotifications() => Ready?.RemoveAllNotifications();
    public void OpenNotificationSettings() => Ready?.OpenNotificationSettings();
    public void OnBackground() => _module?.OnBackground();
    public void OnForeground() => _module?.OnForeground();
}
