namespace Tidemark.Game;

public static class LocalNotificationsModuleExtensions
{
    /// <inheritdoc cref="LocalNotificationsModule"/>
    public static IAppHostBuilder AddLocalNotifications(
        this IAppHostBuilder builder, LocalNotificationsServiceConfig? config = null, Action<LocalNotificationsServiceConfig>? configAction = null) =>
        builder.AddModule(new LocalNotificationsModule(config, configAction));

    /// <inheritdoc cref="LocalNotificationsModule"/>
    public static IAppHostBuilder AddLocalNotifications(this IAppHostBuilder builder, Action<LocalNotificationsServiceConfig> configAction) =>
        builder.AddLocalNotifications(null, configAction);
}
