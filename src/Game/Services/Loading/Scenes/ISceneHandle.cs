namespace Tidemark.Game;

/// <summary>A scene that can be fetched, loaded and let go.</summary>
public interface ISceneHandle
{
    string SceneName { get; }

    /// <summary>The first component of the type on an object at the top of the loaded scene; those below do not count.</summary>
    T? GetComponentInRoot<T>() where T : class;

    /// <summary>Whether all of it is on the device.</summary>
    Task<bool> IsDownloadedAsync(CancellationToken token);

    /// <summary>The bytes that are still to be fetched.</summary>
    Task<long> GetDownloadSizeAsync(CancellationToken token);

    Task DownloadAsync(IProgressView? view, CancellationToken token);
    Task LoadAsync(IProgressView? view, CancellationToken token);
    Task ReleaseAsync(IProgressView? view, CancellationToken token);
}
