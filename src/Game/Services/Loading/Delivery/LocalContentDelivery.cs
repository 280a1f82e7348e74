using System.Net.NetworkInformation;

namespace Tidemark.Game;

/// <summary>Delivers content that came with the game, so nothing is downloaded.</summary>
public sealed class LocalContentDelivery : IContentDelivery
{
    public NetworkReachability Reachability
    {
        get
        {
            if (!NetworkInterface.GetIsNetworkAvailable())
                return NetworkReachability.NotReachable;
            var ways = NetworkInterface.GetAllNetworkInterfaces().Where(way => way.OperationalStatus == OperationalStatus.Up && way.NetworkInterfaceType != NetworkInterfaceType.Loopback);
            return ways.All(way => way.NetworkInterfaceType is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2)
                ? NetworkReachability.ReachableViaCarrierDataNetwork
                : NetworkReachability.ReachableViaLocalAreaNetwork;
        }
    }

    public Task InitializeAsync(string endpoint) => Task.CompletedTask;

    public ContentOperation<long> GetDownloadSize(ContentTarget target) => Do(() => 0L);

    public ContentOperation DownloadDependencies(ContentTarget target) => Do(() => 0);

    public ContentOperation<Scene> LoadScene(object key) => Do(() => World.Current.LoadScene($"{key}"));

    public ContentOperation UnloadScene(Scene scene)
    {
        var operation = new ContentOperation();
        World.Current.UnloadSceneAsync(scene).ContinueInContextWith(_ => operation.Complete());
        return operation;
    }

    public ContentOperation<T> LoadAsset<T>(object key) where T : EngineObject =>
        Do(() => Resources.Find<T>($"{key}") ?? throw Resources.Missing<T>($"{key}"));

    private static ContentOperation<T> Do<T>(Func<T> work)
    {
        var operation = new ContentOperation<T>();
        try
        {
            operation.Complete(work());
        }
        catch (Exception error)
        {
            operation.Fail(error);
        }
        return operation;
    }
}
