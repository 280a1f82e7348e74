using Newtonsoft.Json;
using Newtonsoft.Json.Bson;

namespace Tidemark.Game;

/// <summary>Records as BSON, with all dates in UTC.</summary>
public sealed class StandardBsonSerializer(JsonSerializerSettings? settings = null) : IDataSerializer
{
    private readonly JsonSerializer _serializer = JsonSerializer.Create(settings ?? SaveFormat.CreateSettings());

    public T? Deserialize<T>(Stream stream)
    {
        using var reader = new BsonDataReader(stream) { DateTimeKindHandling = DateTimeKind.Utc, CloseInput = false };
        return _serializer.Deserialize<T>(reader);
    }

    public void Serialize(Stream stream, object data)
    {
        using var writer = new BsonDataWriter(stream) { DateTimeKindHandling = DateTimeKind.Utc, CloseOutput = false };
        _serializer.Serialize(writer, data);
    }
}
