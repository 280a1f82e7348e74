namespace Tidemark.Game;

public static class LocalNotificationsModuleExtensions
{
    public static IAppHostBuilder AddLocalNotifications(
        this IAppHostBuilder builder, LocalNotificationsServiceConfig? config = null, Action<LocalNotificationsServiceConfig>? configAction = null) =>
        builder.AddModule(new LocalNotificationsModule(config, configAction));

    public static IAppHostBuilder AddLocalNotifications(this IAppHostBuilder builder, Action<LocalNotificationsServiceConfig> configAction) =>
        builder.AddLocalNotifications(null, configAction);
}
