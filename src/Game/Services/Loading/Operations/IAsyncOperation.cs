namespace Tidemark.Game;

public interface IAsyncOperation
{
    /// <summary>Runs the operation once.</summary>
    Task ExecuteAsync(CancellationToken token);
}
