namespace Tidemark.Game;

/// <summary>Finds out whether content is on the device, downloads it, and shows the progress.</summary>
public static partial class AddressableUtils
{
    public const ProgressViewControl DownloadProgressControls = ProgressViewControl.Description | ProgressViewControl.ProgressBar;
    public const ProgressViewControl WaitingProgressControls = ProgressViewControl.Description | ProgressViewControl.LoadingIndicator;

    private static IContentDelivery Delivery => ContentSource.Current.Delivery;

    /// <summary>Bytes that are still to be downloaded.</summary>
    public static long GetDownloadSize(ContentTarget target)
    {
        var query = Delivery.GetDownloadSize(target);
        try
        {
            query.WaitForCompletion();
        }
        catch
        {
            ReleaseOperationHandle(query, throwIfHasException: false);
            throw;
        }
        ReleaseOperationHandle(query, throwIfHasException: true);
        return query.Result;
    }

    public static bool IsDownloaded(ContentTarget target) => GetDownloadSize(target) <= 0;

    /// <summary>Whether the content is on the device or can be downloaded.</summary>
    public static bool IsReachable(ContentTarget target) => IsDownloaded(target) || IsInternetReachable();

    public static async Task<long> GetDownloadSizeAsync(ContentTarget target, CancellationToken token = default)
    {
        var query = Delivery.GetDownloadSize(target);
        await FinishAsync(query, WaitForOperationCompleteAsync(query, token));
        return query.Result;
    }

    public static async Task<bool> IsDownloadedAsync(ContentTarget target, CancellationToken token = default) => await GetDownloadSizeAsync(target, token) <= 0;
    public static async Task<bool> IsReachableAsync(ContentTarget target, CancellationToken token = default) => await IsDownloadedAsync(target, token) || IsInternetReachable();

    /// <summary>Downloads the content that is missing.</summary>
    public static Task DownloadAsync(ContentTarget target, IProgressView? view, CancellationToken token = default)
    {
        var download = Delivery.DownloadDependencies(target);
        return FinishAsync(download, WaitForDownloadCompleteAsync(download, view, DownloadProgressControls, token));
    }

    /// <summary>Runs an operation until it has worked, or until the policy gives up.</summary>
    public static Task RunOperationAsync(IAsyncOperation operation, IAsyncOperationPolicy policy, CancellationToken token = default) => policy.ExecuteAsync(operation, token);

    public static Task<EngineObject?> LoadAssetAsync(ContentReference reference, CancellationToken token = default) => LoadAssetOnceAsync<EngineObject>(reference, token);

    public static Task<T?> LoadAssetAsync<T>(ContentReference reference, CancellationToken token = default) where T : EngineObject => LoadAssetOnceAsync<T>(reference, token);

    public static Task<T?> LoadAssetAsync<T>(SettingsContentReference<T> reference, CancellationToken token = default) where T : SettingsAsset =>
        LoadAssetOnceAsync<T>(reference, token);

    /// <summary>Loads the content of a reference, which keeps it for later calls.</summary>
    /// <returns>Null if the reference has already loaded content of another type.</returns>
    public static async Task<T?> LoadAssetOnceAsync<T>(ContentReference reference, CancellationToken token = default) where T : EngineObject
    {
        ArgumentNullException.ThrowIfNull(reference);
        if (reference.Asset is { } known)
            return known as T;
        if (reference.Operation is not { IsValid: true, Error: null })
            reference.Operation = Delivery.LoadAsset<T>(reference.RuntimeKey);
        var load = reference.Operation;
        await WaitForOperationCompleteAsync(load, token);
        return load.Error is null ? load.Value as T : throw load.Error;
    }

    public static void ReleaseOperationHandle(ContentOperation operation, bool throwIfHasException)
    {
        var error = operation.Error;
        if (operation.IsValid)
            operation.Release();
        if (error is not null && throwIfHasException)
            throw error;
    }

    private static async Task FinishAsync(ContentOperation operation, Task waiting)
    {
        try
        {
            await waiting;
        }
        catch
        {
            ReleaseOperationHandle(operation, throwIfHasException: false);
            throw;
        }
        ReleaseOperationHandle(operation, throwIfHasException: true);
    }
}
