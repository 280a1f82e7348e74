namespace Tidemark.Game;

public static class LocalizationServiceExtensions
{
    /// <summary>Says what the texts of the game shall be like. The last call counts.</summary>
    /// <param name="builder">The start-up, which starts the service with the other common ones.</param>
    /// <param name="config">The languages and their texts.</param>
    /// <param name="configAction">Completes it right before the service starts.</param>
    public static IAppHostBuilder AddLocalizationService(this IAppHostBuilder builder, ILocalizationServiceConfig config, Action<ILocalizationServiceConfig>? configAction = null)
    {
        LocalizationService.Instance.SetConfig(config, configAction);
        return builder;
    }

    /// <inheritdoc cref="AddLocalizationService(IAppHostBuilder, ILocalizationServiceConfig, Action{ILocalizationServiceConfig})"/>
    public static IAppHostBuilder AddLocalizationService(this IAppHostBuilder builder, Action<ILocalizationServiceConfig> configAction) =>
        builder.AddLocalizationService(new LocalizationServiceConfig(), configAction);
}
