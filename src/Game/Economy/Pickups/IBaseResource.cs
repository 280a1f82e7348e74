namespace Tidemark.Game;

/// <summary>Something that lies on the ground to be picked up.</summary>
public interface IBaseResource
{
    bool WasCollected { get; }

    /// <summary>Where the pickup came from. The statistics and some rules go by it, such as which goods a full backpack takes.</summary>
    string Placement { get; set; }

    /// <summary>Lets the pickup fly to its taker.</summary>
    void Collect(Transform target);

    /// <summary>Whether the pickup can be taken now. While it still jumps out it cannot.</summary>
    bool IsReadyToCollect();

    /// <summary>Whether the collector gets the pickup even if he walks on: it is one that even a full bag takes, or one that follows him while all of it fits in.</summary>
    bool DontWaste(ResourceCollector collector);
}
