namespace Tidemark.Game;

/// <summary>How an alert looks and when it goes.</summary>
public sealed class AlertOptions
{
    public const float DefaultDuration = 1;

    /// <summary>The text to show where there is no translation.</summary>
    public string? Message { get; set; }

    public string? LocalizationKey { get; set; }

    /// <summary>A name by which the alert can be closed.</summary>
    public string? Tag { get; set; }

    /// <summary>Seconds for which the alert stays; with 0 or less it stays until it is closed.</summary>
    public float Duration { get; set; } = DefaultDuration;

    public bool ShowShade { get; set; } = true;

    /// <summary>Whether an alert without a shade lies at the lower edge of the screen instead of the upper one.</summary>
    public bool IsLow { get; set; }

    public bool ShowLoadingIndicator { get; set; }
    public bool AllowCloseByClick { get; set; } = true;
}
