namespace Tidemark.Game;

public static class LocalizationServiceExtensions
{
    /// <summary>Sets the settings for the texts of the game. The last call counts.</summary>
    /// <param name="builder">The start-up, which starts the service with the other common ones.</param>
    /// <param name="config">The languages and their texts.</param>
    /// <param name="configAction">Completes the settings right before the service starts.</param>
    public static IAppHostBuilder AddLocalizationService(this IAppHostBuilder builder, ILocalizationServiceConfig config, Action<ILocalizationServiceConfig>? configAction = null)
    {
        LocalizationService.Instance.SetConfig(config, configAction);
        return builder;
    }

    /// <inheritdoc cref="AddLocalizationService(IAppHostBuilder, ILocalizationServiceConfig, Action{ILocalizationServiceConfig})"/>
    public static IAppHostBuilder AddLocalizationService(this IAppHostBuilder builder, Action<ILocalizationServiceConfig> configAction) =>
        builder.AddLocalizationService(new LocalizationServiceConfig(), configAction);
}
