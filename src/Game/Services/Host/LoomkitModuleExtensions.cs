namespace Tidemark.Game;

public static class LoomkitModuleExtensions
{
    /// <summary>Adds the common services.</summary>
    /// <param name="edit">Changes the default settings.</param>
    public static IAppHostBuilder AddLoomkit(this IAppHostBuilder builder, Action<LoomkitConfig>? edit = null)
    {
        var config = LoomkitConfig.CreateDefault();
        edit?.Invoke(config);
        return builder.AddLoomkit(config);
    }

    public static IAppHostBuilder AddLoomkit(this IAppHostBuilder builder, LoomkitConfig config) => builder.AddModule(new LoomkitModule(config));

    /// <inheritdoc cref="LoadSceneActionExtensions.LoadScene"/>
    public static IAppHostBuilder LoadScene<T>(this IAppHostBuilder builder, bool force = false) => builder.LoadScene(typeof(T).Name, force);
}
