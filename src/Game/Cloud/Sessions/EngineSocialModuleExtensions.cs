namespace Tidemark.Game.Cloud;

public static class EngineSocialModuleExtensions
{
    public static IAppHostBuilder AddEngineSocial(this IAppHostBuilder builder, Func<bool>? autoAuthenticatePredicate) => builder.AddModule(new EngineSocialModule(autoAuthenticatePredicate));
}
