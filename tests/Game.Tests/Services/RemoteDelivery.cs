/*
 * Answers size queries at once from Missing or SizeError, but leaves downloads open until the test
 * completes or fails them. Scenes and assets come from the local delivery, whatever Missing says.
 */
namespace Tidemark.Game.Tests.Services;

/// <summary>Content that lies far away. The test says what happens on the way.</summary>
internal sealed class RemoteDelivery : IContentDelivery
{
    private readonly LocalContentDelivery _device = new();

    /// <summary>Bytes that are not on the device yet.</summary>
    public long Missing { get; set; } = 1000;

    public NetworkReachability Reachability { get; set; } = NetworkReachability.ReachableViaLocalAreaNetwork;

    /// <summary>Fails every query for the size.</summary>
    public Exception? SizeError { get; set; }

    /// <summary>
    /// Both lists keep operations in the order they were asked for, so a test can steer an attempt
    /// by its index and check later that it was released.
    /// </summary>
    public List<ContentOperation> Downloads { get; } = [];
    public List<ContentOperation> Queries { get; } = [];

    public Task InitializeAsync(string endpoint) => Task.CompletedTask;

    public ContentOperation<long> GetDownloadSize(ContentTarget target)
    {
        var query = new ContentOperation<long>();
        if (SizeError is null)
            query.Complete(Missing);
        else
            query.Fail(SizeError);
        Queries.Add(query);
        return query;
    }

    public ContentOperation DownloadDependencies(ContentTarget target)
    {
        var download = new ContentOperation();
        Downloads.Add(download);
        return download;
    }

    public void Deliver()
    {
        // Set before completing, so that whoever asks for the size on completion already gets 0. A
        // download must have begun.
        Missing = 0;
        Downloads[^1].Complete();
    }

    public ContentOperation<Scene> LoadScene(object key) => _device.LoadScene(key);
    public ContentOperation UnloadScene(Scene scene) => _device.UnloadScene(scene);
    public ContentOperation<T> LoadAsset<T>(object key) where T : EngineObject => _device.LoadAsset<T>(key);
}
