namespace Tidemark.Game;

/// <summary>A provider whose record can be replaced.</summary>
public interface IDataProviderMutable<in T> : IDataProvider
{
    T? Data { set; }
}
