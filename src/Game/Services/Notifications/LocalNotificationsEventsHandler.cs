namespace Tidemark.Game;

/// <summary>Tells the service for reminders when the player leaves the game and when he comes back.</summary>
public sealed class LocalNotificationsEventsHandler : Component
{
    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            LocalNotificationsService.Instance.OnBackground();
        else
            LocalNotificationsService.Instance.OnForeground();
    }
}
