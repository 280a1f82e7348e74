namespace Tidemark.Game;

public static class ZephkitModuleExtensions
{
    /// <summary>Adds the publisher's kit.</summary>
    public static IAppHostBuilder AddZephkit(this IAppHostBuilder builder) => builder.AddModule(new ZephkitModule());
}
