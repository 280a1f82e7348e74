namespace Tidemark.Game;

/// <summary>Whether the player allows reminders.</summary>
public enum LocalNotificationsPermission
{
    NotDetermined = 0,
    NotRequired = 1,
    Granted = 2,
    Denied = 3,
}
