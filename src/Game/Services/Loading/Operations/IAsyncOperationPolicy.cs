namespace Tidemark.Game;

/// <summary>Runs an operation, and decides whether to try again when it fails.</summary>
public interface IAsyncOperationPolicy
{
    Task ExecuteAsync(IAsyncOperation operation, CancellationToken token);
}
