namespace Tidemark.Game;

/// <summary>Short forms for the usual alerts. A message dims the game behind it, a hint does not.</summary>
public static class AlertsServiceExtensions
{
    public static IAlert ShowMessage(this IAlertsService service, string? message, float duration = AlertOptions.DefaultDuration) =>
        service.ShowMessage(message, null, null, duration);

    public static IAlert ShowMessage(this IAlertsService service, string? message, string? localizationKey, float duration = AlertOptions.DefaultDuration) =>
        service.ShowMessage(message, localizationKey, null, duration);

    public static IAlert ShowMessage(this IAlertsService service, string? message, string? localizationKey, string? tag, float duration = AlertOptions.DefaultDuration) =>
        service.ShowAlert(new AlertOptions { Message = message, LocalizationKey = localizationKey, Tag = tag, Duration = duration });

    public static IAlert ShowMessageWithTag(this IAlertsService service, string? message, string? tag, float duration = AlertOptions.DefaultDuration) =>
        service.ShowMessage(message, null, tag, duration);

    public static IAlert ShowMessageWithTag(this IAlertsService service, string? message, string? localizationKey, string? tag, float duration = AlertOptions.DefaultDuration) =>
        service.ShowMessage(message, localizationKey, tag, duration);

    public static IAlert ShowHint(this IAlertsService service, string? message, float duration = AlertOptions.DefaultDuration) =>
        service.ShowHint(message, null, null, duration);

    public static IAlert ShowHint(this IAlertsService service, string? message, string? localizationKey, float duration = AlertOptions.DefaultDuration) =>
        service.ShowHint(message, localizationKey, null, duration);

    public static IAlert ShowHint(this IAlertsService service, string? message, string? localizationKey, string? tag, float duration = AlertOptions.DefaultDuration) =>
        service.ShowAlert(new AlertOptions { Message = message, LocalizationKey = localizationKey, Tag = tag, Duration = duration, ShowShade = false });

    public static IAlert ShowHintWithTag(this IAlertsService service, string? message, string? tag, float duration = AlertOptions.DefaultDuration) =>
        service.ShowHint(message, null, tag, duration);

    public static IAlert ShowHintWithTag(this IAlertsService service, string? message, string? localizationKey, string? tag, float duration = AlertOptions.DefaultDuration) =>
        service.ShowHint(message, localizationKey, tag, duration);

    /// <summary>Shows a waiting sign, which stays until the caller closes it.</summary>
    public static IAlert ShowLoadingIndicator(this IAlertsService service, string? message = null, string? localizationKey = null, string? tag = null) => service.ShowAlert(new AlertOptions
    {
        Message = message,
        LocalizationKey = localizationKey,
        Tag = tag,
        Duration = -1,
        ShowLoadingIndicator = true,
        AllowCloseByClick = false,
    });

    public static IAlert ShowLoadingIndicatorWithTag(this IAlertsService service, string? tag) => service.ShowLoadingIndicator(null, null, tag);
    public static IAlert ShowLoadingIndicatorWithTag(this IAlertsService service, string? message, string? tag) => service.ShowLoadingIndicator(message, null, tag);
    public static IAlert ShowLoadingIndicatorWithTag(this IAlertsService service, string? message, string? localizationKey, string? tag) =>
        service.ShowLoadingIndicator(message, localizationKey, tag);
}
