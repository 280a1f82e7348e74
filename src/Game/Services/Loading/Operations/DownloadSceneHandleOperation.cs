namespace Tidemark.Game;

/// <summary>Downloads the content of a scene. If that fails, <see cref="Exception"/> tells why.</summary>
public class DownloadSceneHandleOperation(ISceneHandle sceneHandle, IProgressView? progressView) : IAsyncOperation, IOperation
{
    public string? Tag { get; set; }
    public OperationStatus Status { get; private set; }
    public Exception? Exception { get; private set; }
    public IProgressView? ProgressView { get; } = progressView;
    public ISceneHandle SceneHandle { get; } = sceneHandle ?? throw new ArgumentNullException(nameof(sceneHandle));

    public async Task ExecuteAsync(CancellationToken token)
    {
        (Status, Exception) = (OperationStatus.Running, null);
        await OnStartAsync(token);
        try
        {
            await SceneHandle.DownloadAsync(ProgressView, token);
            Status = OperationStatus.Succeeded;
        }
        catch (Exception error)
        {
            (Status, Exception) = (OperationStatus.Failed, error);
        }
        await OnCompleteAsync(token);
    }

    protected virtual Task OnStartAsync(CancellationToken token) => Task.CompletedTask;
    protected virtual Task OnCompleteAsync(CancellationToken token) => Task.CompletedTask;
}
