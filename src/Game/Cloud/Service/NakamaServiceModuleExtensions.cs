namespace Tidemark.Game.Cloud;

public static class NakamaServiceModuleExtensions
{
    public static IAppHostBuilder AddNakamaService(this IAppHostBuilder builder, NakamaServiceConfig? config, Action<NakamaServiceConfig>? action) => builder.AddModule(new NakamaServiceModule(config, action));
    public static IAppHostBuilder AddNakamaService(this IAppHostBuilder builder, Action<NakamaServiceConfig> action) => builder.AddNakamaService(null, action);
    public static IAppHostBuilder AddNakamaService(this IAppHostBuilder builder, NakamaServiceConfig config) => builder.AddNakamaService(config, null);
}
