namespace Tidemark.Game;

/// <summary>What is reported about a download. The names are those of the report.</summary>
public sealed class ZKDownloadEventDataModel
{
    public string? Target { get; init; }

    /// <summary>Bytes that were missing at the start.</summary>
    public long DownloadSize { get; init; }

    public string? ErrorMessage { get; init; }

    public string ConnectionType => ContentSource.Current.Delivery.Reachability switch
    {
        NetworkReachability.NotReachable => "off",
        NetworkReachability.ReachableViaCarrierDataNetwork => "mobile_network",
        NetworkReachability.ReachableViaLocalAreaNetwork => "wifi",
        _ => "undefined",
    };

    /// <summary>Megabytes.</summary>
    public int SystemMemorySize => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Seconds since the start; none in the report of the start itself.</summary>
    public float? Duration { get; init; }
}
