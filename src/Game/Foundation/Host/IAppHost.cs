namespace Tidemark.Game;

/// <summary>Starts the game layer by layer and holds its services.</summary>
public interface IAppHost
{
    IServiceContainer ServiceContainer { get; }

    /// <summary>An object that lives for the whole run, even if the scene changes.</summary>
    IAppHostObject HostObject { get; }

    IBootstrapLogger? BootstrapLogger { get; }

    Task RunAsync(CancellationToken token);
}
