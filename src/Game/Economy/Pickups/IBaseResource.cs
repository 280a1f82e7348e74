namespace Tidemark.Game;

/// <summary>Something that lies on the ground to be picked up.</summary>
public interface IBaseResource
{
    bool WasCollected { get; }

    /// <summary>Tells where the pickup came from, such as "fishing_place".</summary>
    string Placement { get; set; }

    /// <summary>Lets the pickup fly to its taker.</summary>
    void Collect(Transform target);

    bool IsReadyToCollect();

    /// <summary>Whether a collector who has come near gets the pickup for certain, even if he walks away at once.</summary>
    bool DontWaste(ResourceCollector collector);
}
