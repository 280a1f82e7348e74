namespace Tidemark.Game;

public static class LoadSceneActionExtensions
{
    /// <summary>Loads the scene while the game starts. Without <paramref name="force"/> it does so only if exactly one scene was open when this method was first called.</summary>
    public static IAppHostBuilder LoadScene(this IAppHostBuilder builder, string sceneName, bool force = false)
    {
        var start = World.Current.State<Start>();
        start.HasOneScene ??= World.Current.Scenes.Count == 1;
        return force || start.HasOneScene.Value ? builder.AddConfigureAction(new LoadSceneAction(sceneName)) : builder;
    }

    private sealed class Start
    {
        public bool? HasOneScene { get; set; }
    }
}
