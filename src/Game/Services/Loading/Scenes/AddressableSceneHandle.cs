namespace Tidemark.Game;

/// <summary>A scene of the content, named by its key or a reference.</summary>
public class AddressableSceneHandle : ISceneHandle
{
    private readonly string? _assetKey;
    private readonly SceneContentReference? _reference;
    private ContentOperation<Scene>? _handle;
    private bool _loaded;

    public AddressableSceneHandle(string assetKey)
    {
        ArgumentNullException.ThrowIfNull(assetKey);
        (_assetKey, SceneName) = (assetKey, assetKey);
    }

    public AddressableSceneHandle(SceneContentReference reference)
    {
        ArgumentNullException.ThrowIfNull(reference);
        (_reference, SceneName) = (reference, reference.SubObjectName);
    }

    public string SceneName { get; }

    private ContentTarget Target => _reference ?? (ContentTarget)_assetKey;

    public T? GetComponentInRoot<T>() where T : class => _handle?.Result?.FindInRoots<T>();

    public Task<bool> IsDownloadedAsync(CancellationToken token) => AddressableUtils.IsDownloadedAsync(Target, token);
    public Task<long> GetDownloadSizeAsync(CancellationToken token) => AddressableUtils.GetDownloadSizeAsync(Target, token);
    public Task DownloadAsync(IProgressView? view, CancellationToken token) => AddressableUtils.DownloadAsync(Target, view, token);

    /// <exception cref="InvalidOperationException">The scene is already loaded.</exception>
    public async Task LoadAsync(IProgressView? view, CancellationToken token)
    {
        if (_loaded)
            throw new InvalidOperationException("Scene already loaded");
        _handle = ContentSource.Current.Delivery.LoadScene(Target.Keys[0]);
        await WaitAsync(_handle, "Loading...", "loading_key", view, token);
        if (_handle.Error is not null)
            throw _handle.Error;
        _loaded = true;
    }

    public async Task ReleaseAsync(IProgressView? view, CancellationToken token)
    {
        if (!_loaded)
            return;
        _loaded = false;
        if (_handle is not { IsValid: true, Result: { } scene })
            return;
        var unload = ContentSource.Current.Delivery.UnloadScene(scene);
        _handle.Release();
        await WaitAsync(unload, "Clean...", "cleanup_key", view, token);
    }

    public override string ToString()
    {
        var guid = _reference is null ? "" : $" Guid: '{_reference.AssetGuid}';";
        var key = string.IsNullOrEmpty(_assetKey) ? "" : $" AssetKey: '{_assetKey}';";
        return $"{GetType().Name}{guid}{key} SceneName: '{SceneName}';";
    }

    private static async Task WaitAsync(ContentOperation operation, string text, string key, IProgressView? view, CancellationToken token)
    {
        view?.ShowDescription(text, key, animate: true);
        view?.ShowLoadingIndicator(animate: true);
        await AddressableUtils.WaitForOperationCompleteAsync(operation, view, token);
        view?.HideDescription();
        view?.HideLoadingIndicator(animate: true);
    }
}
