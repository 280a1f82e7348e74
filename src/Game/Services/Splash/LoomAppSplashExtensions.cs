namespace Tidemark.Game;

/// <summary>Chooses what the player sees while the game starts.</summary>
public static class LoomAppSplashExtensions
{
    /// <param name="config">What to show; null for the usual view.</param>
    public static IAppHostBuilder SetLoomApplicationSplash(this IAppHostBuilder builder, LoomAppSplashConfig? config = null) =>
        builder.SetApplicationSplash(new LoomAppSplashController(config));

    public static IAppHostBuilder SetLoomApplicationSplash(this IAppHostBuilder builder, Action<LoomAppSplashConfig> edit)
    {
        var config = new LoomAppSplashConfig();
        edit(config);
        return builder.SetLoomApplicationSplash(config);
    }

    /// <param name="reference">A view in a loaded scene, or a prefab.</param>
    public static IAppHostBuilder SetLoomApplicationSplash(this IAppHostBuilder builder, LoomAppSplash? reference, Sprite? sprite = null) =>
        builder.SetLoomApplicationSplash(new LoomAppSplashConfig { ReferenceToSplash = reference, Sprite = sprite });

    public static IAppHostBuilder SetLoomApplicationSplash(this IAppHostBuilder builder, Sprite sprite) =>
        builder.SetLoomApplicationSplash(new LoomAppSplashConfig { Sprite = sprite });

    /// <param name="pathToResource">The prefab of a view.</param>
    public static IAppHostBuilder SetLoomApplicationSplash(this IAppHostBuilder builder, string pathToResource) =>
        builder.SetLoomApplicationSplash(new LoomAppSplashConfig { PathToSplashResource = pathToResource });
}
