namespace Tidemark.Game;

/// <summary>A reminder that the device shows while the game is closed.</summary>
public sealed class LocalNotification
{
    public int? Id { get; set; }
    public string? PlatformId { get; set; }
    public string? Title { get; set; }
    public string? Text { get; set; }
    public int? BadgeNumber { get; set; }
    public string? Subtitle { get; set; }

    /// <summary>When the reminder is shown, in UTC.</summary>
    public DateTime FireTime { get; set; }

    public string? SmallIconId { get; set; }
    public string? LargeIconId { get; set; }
}
