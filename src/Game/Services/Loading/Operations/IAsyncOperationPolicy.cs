namespace Tidemark.Game;

/// <summary>Decides how often something is tried.</summary>
public interface IAsyncOperationPolicy
{
    Task ExecuteAsync(IAsyncOperation operation, CancellationToken token);
}
