namespace Tidemark.Game;

/// <summary>Delivers scenes and assets, from the device or from the web.</summary>
public interface IContentDelivery
{
    NetworkReachability Reachability { get; }

    /// <param name="endpoint">The web address of content that is not on the device.</param>
    Task InitializeAsync(string endpoint);

    /// <summary>Finds out how many bytes are still to be downloaded.</summary>
    ContentOperation<long> GetDownloadSize(ContentTarget target);

    /// <summary>Downloads missing content, together with everything that it needs.</summary>
    ContentOperation DownloadDependencies(ContentTarget target);

    /// <summary>The other scenes stay loaded.</summary>
    ContentOperation<Scene> LoadScene(object key);

    ContentOperation UnloadScene(Scene scene);
    ContentOperation<T> LoadAsset<T>(object key) where T : EngineObject;
}
