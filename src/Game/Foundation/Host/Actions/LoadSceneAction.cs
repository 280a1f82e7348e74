namespace Tidemark.Game;

/// <summary>Loads a scene while the game starts.</summary>
public sealed class LoadSceneAction(string sceneName) : IAppHostAction
{
    public AppHostLayer Layer => AppHostLayer.Application;
    public string SceneName { get; } = sceneName;

    public Task Execute(IAppHost host, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        if (World.Current.FindScene(SceneName) is null)
            World.Current.LoadScene(SceneName);
        else
            Log.Warning($"Scene '{SceneName}' is already loaded.");
        return Task.CompletedTask;
    }

    public override string ToString() => $"{nameof(LoadSceneAction)}.{SceneName}";
}
