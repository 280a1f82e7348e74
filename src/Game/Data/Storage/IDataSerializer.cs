namespace Tidemark.Game;

/// <summary>Turns records into bytes and back. The stream stays open.</summary>
public interface IDataSerializer
{
    /// <returns>Null when there is no record in the stream.</returns>
    T? Deserialize<T>(Stream stream);

    void Serialize(Stream stream, object data);
}
