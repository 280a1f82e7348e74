namespace Tidemark.Game;

/// <summary>What is reported about a download. The publisher gets the values under the names of these properties.</summary>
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

    /// <summary>Memory of the device in megabytes.</summary>
    public int SystemMemorySize => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Seconds that the download took; null when it starts.</summary>
    public float? Duration { get; init; }
}
