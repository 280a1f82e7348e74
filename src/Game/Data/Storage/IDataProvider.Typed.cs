namespace Tidemark.Game;

/// <summary>A provider whose record can be read.</summary>
public interface IDataProvider<out T> : IDataProvider
{
    T? Data { get; }
}
