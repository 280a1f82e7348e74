namespace Tidemark.Game;

/// <summary>Tells the reminders when the game is left and when it is back.</summary>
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
