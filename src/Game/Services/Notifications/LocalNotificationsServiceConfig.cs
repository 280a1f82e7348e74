namespace Tidemark.Game;

/// <summary>What happens to reminders when the game starts.</summary>
public sealed class LocalNotificationsServiceConfig
{
    public bool RequestPermissionOnStart { get; set; } = true;
    public bool RemoveAllNotificationsOnStart { get; set; }
}
