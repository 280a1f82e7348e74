namespace Tidemark.Game;

/// <summary>A download that is reported to the publisher.</summary>
public sealed class ZKDownloadOperation(ContentTarget target, IProgressView? progressView) : DownloadOperation(target, progressView)
{
    private DownloadReport? _report;

    public string EventName { get; set; } = "download_assets";

    /// <summary>The name of the content in the reports.</summary>
    public string? TargetName { get; set; }

    protected override async Task OnStartAsync(CancellationToken token) => _report = new DownloadReport(EventName, TargetName, await GetDownloadSizeAsync(token)).Begin();

    protected override Task OnCompleteAsync(CancellationToken token)
    {
        _report!.End(this);
        return Task.CompletedTask;
    }
}
