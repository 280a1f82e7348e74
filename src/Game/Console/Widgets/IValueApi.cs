namespace Tidemark.Game;

/// <summary>What code sets is not told to anybody.</summary>
public interface IValueApi<T>
{
    T Value { get; set; }
}
