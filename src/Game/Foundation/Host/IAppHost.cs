namespace Tidemark.Game;

/// <summary>Starts the game layer by layer and holds its services.</summary>
public interface IAppHost
{
    IServiceContainer ServiceContainer { get; }

    /// <summary>Lives for the whole run, whatever scenes come and go.</summary>
    IAppHostObject HostObject { get; }

    IBootstrapLogger? BootstrapLogger { get; }

    Task RunAsync(CancellationToken token);
}
