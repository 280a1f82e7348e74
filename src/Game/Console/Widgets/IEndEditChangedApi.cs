namespace Tidemark.Game;

public interface IEndEditChangedApi<out T>
{
    /// <summary>The developer has finished writing, and has changed the value.</summary>
    event Action<T>? EndEdit;
}
