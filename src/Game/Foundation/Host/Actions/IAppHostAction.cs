namespace Tidemark.Game;

/// <summary>One step of the start-up.</summary>
public interface IAppHostAction
{
    AppHostLayer Layer { get; }

    Task Execute(IAppHost host, CancellationToken token);
}
