namespace Tidemark.Game;

/// <summary>Something that lies on the ground to be picked up.</summary>
public interface IBaseResource
{
    bool WasCollected { get; }

    /// <summary>Where the pickup came from, mostly for the statistics.</summary>
    string Placement { get; set; }

    /// <summary>Lets the pickup fly to its taker.</summary>
    void Collect(Transform target);

    bool IsReadyToCollect();

    /// <summary>Whether the collector gets the pickup even if he walks on.</summary>
    bool DontWaste(ResourceCollector collector);
}
