namespace Tidemark.Game;

public interface IAsyncOperation
{
    /// <summary>Tries once.</summary>
    Task ExecuteAsync(CancellationToken token);
}
