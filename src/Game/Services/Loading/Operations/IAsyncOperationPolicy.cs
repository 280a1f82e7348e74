namespace Tidemark.Game;

/// <summary>Decides how often an operation is tried.</summary>
public interface IAsyncOperationPolicy
{
    Task ExecuteAsync(IAsyncOperation operation, CancellationToken token);
}
