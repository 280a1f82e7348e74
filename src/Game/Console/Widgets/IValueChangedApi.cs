namespace Tidemark.Game;

public interface IValueChangedApi<out T>
{
    /// <summary>The developer has chosen another value. Handlers get the widget.</summary>
    event Action<T>? ValueChanged;
}
