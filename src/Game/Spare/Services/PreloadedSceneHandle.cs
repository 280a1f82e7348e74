namespace Tidemark.Game;

/// <summary>A scene that other code has already loaded.</summary>
public sealed class PreloadedSceneHandle(Scene scene) : ISceneHandle
{
    public string SceneName => scene.Name;

    public T? GetComponentInRoot<T>() where T : class => scene.FindInRoots<T>();

    public Task<bool> IsDownloadedAsync(CancellationToken token) => Task.FromResult(true);
    public Task<long> GetDownloadSizeAsync(CancellationToken token) => Task.FromResult(0L);
    public Task DownloadAsync(IProgressView? view, CancellationToken token) => Task.CompletedTask;
    public Task LoadAsync(IProgressView? view, CancellationToken token) => throw new NotImplementedException("The scene is there already.");

    public async Task ReleaseAsync(IProgressView? view, CancellationToken token)
    {
        if (!scene.IsLoaded)
            return;
        var unload = World.Current.UnloadSceneAsync(scene);
        while (!unload.IsCompleted)
            await World.Current.Tasks.NextFrame(token);
    }
}
