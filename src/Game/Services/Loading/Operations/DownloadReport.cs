using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Tells the publisher when an attempt to download something starts, and how it ends.</summary>
internal sealed class DownloadReport(string eventName, string? target, long size)
{
    private readonly double _start = World.Current.Clock.UnscaledTime;

    public DownloadReport Begin()
    {
        Send("_started", new ZKDownloadEventDataModel { Target = target, DownloadSize = size });
        return this;
    }

    public void End(IOperation operation)
    {
        var hasWorked = operation.Status == OperationStatus.Succeeded;
        Send(hasWorked ? "_completed" : "_failed", new ZKDownloadEventDataModel
        {
            Target = target,
            DownloadSize = size,
            ErrorMessage = hasWorked ? null : operation.Exception?.ToString(),
            Duration = (float)(World.Current.Clock.UnscaledTime - _start),
        });
    }

    private void Send(string ending, ZKDownloadEventDataModel data) => Zephkit.Current.Analytics.TrackEvent(eventName + ending, JsonConvert.SerializeObject(data));
}
