namespace Tidemark.Game;

/// <summary>Downloads content. If that fails, <see cref="Exception"/> tells why, and <see cref="Execute"/> also throws it.</summary>
public class DownloadOperation(ContentTarget target, IProgressView? progressView) : IAsyncOperation, IOperation, ICoroutineOperation
{
    public string? Tag { get; set; }
    public OperationStatus Status { get; private set; }
    public Exception? Exception { get; private set; }
    public IProgressView? ProgressView { get; } = progressView;

    /// <summary>The parts of the progress view that the download uses.</summary>
    public ProgressViewControl ProgressControl { get; set; } = AddressableUtils.DownloadProgressControls;

    public Task<long> GetDownloadSizeAsync(CancellationToken token) => AddressableUtils.GetDownloadSizeAsync(target, token);

    public async Task ExecuteAsync(CancellationToken token)
    {
        (Status, Exception) = (OperationStatus.Running, null);
        await OnStartAsync(token);
        ContentOperation? download = null;
        try
        {
            download = ContentSource.Current.Delivery.DownloadDependencies(target);
            await AddressableUtils.WaitForDownloadCompleteAsync(download, ProgressView, ProgressControl, token);
            Judge(download);
        }
        catch (Exception error)
        {
            (Status, Exception) = (OperationStatus.Failed, error);
        }
        if (download is not null)
            AddressableUtils.ReleaseOperationHandle(download, throwIfHasException: false);
        await OnCompleteAsync(token);
    }

    public IEnumerator<Wait> Execute()
    {
        (Status, Exception) = (OperationStatus.Running, null);
        var download = ContentSource.Current.Delivery.DownloadDependencies(target);
        yield return Wait.For(AddressableUtils.WaitForDownloadCoroutineComplete(download, ProgressView, ProgressControl));
        Judge(download);
        AddressableUtils.ReleaseOperationHandle(download, throwIfHasException: true);
    }

    protected virtual Task OnStartAsync(CancellationToken token) => Task.CompletedTask;
    protected virtual Task OnCompleteAsync(CancellationToken token) => Task.CompletedTask;

    private void Judge(ContentOperation download) =>
        (Status, Exception) = (download.Error is null ? OperationStatus.Succeeded : OperationStatus.Failed, download.Error);
}
