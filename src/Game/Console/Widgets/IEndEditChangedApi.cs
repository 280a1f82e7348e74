namespace Tidemark.Game;

public interface IEndEditChangedApi<out T>
{
    /// <summary>Raised when the developer has finished writing and the value has changed.</summary>
    event Action<T>? EndEdit;
}
