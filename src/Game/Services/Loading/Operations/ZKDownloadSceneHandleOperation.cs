namespace Tidemark.Game;

/// <summary>A download of a scene that is reported to the publisher.</summary>
public sealed class ZKDownloadSceneHandleOperation(ISceneHandle sceneHandle, IProgressView? progressView) : DownloadSceneHandleOperation(sceneHandle, progressView)
{
    private DownloadReport? _report;

    public string EventName { get; set; } = "download_assets";

    protected override async Task OnStartAsync(CancellationToken token) =>
        _report = new DownloadReport(EventName, SceneHandle.SceneName, await SceneHandle.GetDownloadSizeAsync(token)).Begin();

    protected override Task OnCompleteAsync(CancellationToken token)
    {
        _report!.End(this);
        return Task.CompletedTask;
    }
}
