namespace Tidemark.Game;

/// <summary>A scene that can be downloaded, loaded and unloaded.</summary>
public interface ISceneHandle
{
    string SceneName { get; }

    /// <summary>The first component of a type on one of the scene's top objects. The objects below them are not searched.</summary>
    T? GetComponentInRoot<T>() where T : class;

    /// <summary>Whether all content of the scene is on the device.</summary>
    Task<bool> IsDownloadedAsync(CancellationToken token);

    /// <summary>How many bytes are still to be downloaded.</summary>
    Task<long> GetDownloadSizeAsync(CancellationToken token);

    Task DownloadAsync(IProgressView? view, CancellationToken token);
    Task LoadAsync(IProgressView? view, CancellationToken token);
    Task ReleaseAsync(IProgressView? view, CancellationToken token);
}
