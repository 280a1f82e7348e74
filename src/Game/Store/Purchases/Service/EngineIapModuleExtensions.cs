namespace Tidemark.Game;

public static class EngineIapModuleExtensions
{
    /// <inheritdoc cref="EngineIapModule"/>
    public static IAppHostBuilder AddEngineInAppPurchase(this IAppHostBuilder builder, Action<EngineIapConfig> configure)
    {
        ArgumentNullException.ThrowIfNull(configure);
        return builder.AddModule(new EngineIapModule(null, configure));
    }

    /// <inheritdoc cref="EngineIapModule"/>
    public static IAppHostBuilder AddEngineInAppPurchase(this IAppHostBuilder builder, EngineIapConfig config)
    {
        ArgumentNullException.ThrowIfNull(config);
        return builder.AddModule(new EngineIapModule(config, null));
    }
}
