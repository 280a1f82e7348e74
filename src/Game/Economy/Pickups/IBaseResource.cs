namespace Tidemark.Game;

/// <summary>Something that lies on the ground to be picked up.</summary>
public interface IBaseResource
{
    bool WasCollected { get; }

    /// <summary>Where the pickup came from. The statistics and some rules go by it, such as which goods a full backpack takes.</summary>
    string Placement { get; set; }

    /// <summary>Lets the pickup fly to its taker.</summary>
    void Collect(Transform target);

    /// <summary>False while the pickup still jumps out.</summary>
    bool IsReadyToCollect();

    /// <summary>Whether the pickup is taken however full the collector's bag is.</summary>
    bool DontWaste(ResourceCollector collector);
}
