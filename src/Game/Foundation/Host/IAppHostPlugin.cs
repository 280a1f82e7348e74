namespace Tidemark.Game;

/// <summary>Takes part in several layers of the start-up with the same two methods.</summary>
public interface IAppHostPlugin
{
    IEnumerable<AppHostLayer> Layers { get; }

    Task ConfigureAsync(IAppHost host, AppHostLayer layer, CancellationToken token);
    Task RunAsync(IAppHost host, AppHostLayer layer, CancellationToken token);
}
