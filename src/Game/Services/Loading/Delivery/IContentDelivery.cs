namespace Tidemark.Game;

/// <summary>Where scenes and assets come from, near or far.</summary>
public interface IContentDelivery
{
    NetworkReachability Reachability { get; }

    /// <summary>Gets ready to answer.</summary>
    /// <param name="endpoint">The address of what is not on the device yet.</param>
    Task InitializeAsync(string endpoint);

    /// <summary>Asks for the bytes that are still missing on the device.</summary>
    ContentOperation<long> GetDownloadSize(ContentTarget target);

    /// <summary>Fetches what is missing, with everything that it needs.</summary>
    ContentOperation DownloadDependencies(ContentTarget target);

    /// <summary>Loads a scene beside the others.</summary>
    ContentOperation<Scene> LoadScene(object key);

    ContentOperation UnloadScene(Scene scene);
    ContentOperation<T> LoadAsset<T>(object key) where T : EngineObject;
}
