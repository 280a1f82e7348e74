namespace Tidemark.Game;

/// <summary>A value that code can read and set. Setting it raises no event.</summary>
public interface IValueApi<T>
{
    T Value { get; set; }
}
