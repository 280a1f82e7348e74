namespace Tidemark.Game;

public static class LoomVibrationsModuleExtensions
{
    public static IAppHostBuilder AddLoomVibrations(this IAppHostBuilder builder) => builder.AddModule(new LoomVibrationsModule());
}
