namespace Tidemark.Game;

public interface IValueChangedApi<out T>
{
    /// <summary>Raised when the developer has chosen another value.</summary>
    event Action<T>? ValueChanged;
}
