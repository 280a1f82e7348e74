namespace Tidemark.Game;

public static class LocalizationServiceExtensions
{
    /// <summary>Sets the languages and texts of the game.</summary>
    /// <param name="configAction">Completes the settings right before the service starts.</param>
    public static IAppHostBuilder AddLocalizationService(this IAppHostBuilder builder, ILocalizationServiceConfig config, Action<ILocalizationServiceConfig>? configAction = null)
    {
        LocalizationService.Instance.SetConfig(config, configAction);
        return builder;
    }

    public static IAppHostBuilder AddLocalizationService(this IAppHostBuilder builder, Action<ILocalizationServiceConfig> configAction) =>
        builder.AddLocalizationService(new LocalizationServiceConfig(), configAction);
}
