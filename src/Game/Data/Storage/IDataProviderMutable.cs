namespace Tidemark.Game;

/// <summary>A provider that takes another record in place of its own.</summary>
public interface IDataProviderMutable<in T> : IDataProvider
{
    T? Data { set; }
}
