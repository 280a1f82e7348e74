namespace Tidemark.Game;

/// <summary>A scene that can be downloaded, loaded and unloaded.</summary>
public interface ISceneHandle
{
    string SceneName { get; }

    /// <summary>Searches only the scene's top objects.</summary>
    T? GetComponentInRoot<T>() where T : class;

    Task<bool> IsDownloadedAsync(CancellationToken token);

    /// <summary>Bytes that are still to be downloaded.</summary>
    Task<long> GetDownloadSizeAsync(CancellationToken token);

    Task DownloadAsync(IProgressView? view, CancellationToken token);
    Task LoadAsync(IProgressView? view, CancellationToken token);
    Task ReleaseAsync(IProgressView? view, CancellationToken token);
}
