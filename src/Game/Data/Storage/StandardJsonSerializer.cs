using System.Text;
using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed class StandardJsonSerializer(JsonSerializerSettings? settings = null) : IDataSerializer
{
    private readonly JsonSerializer _serializer = JsonSerializer.Create(settings ?? SaveFormat.CreateSettings());

    public T? Deserialize<T>(Stream stream)
    {
        using var reader = new JsonTextReader(new StreamReader(stream, leaveOpen: true));
        return _serializer.Deserialize<T>(reader);
    }

    public void Serialize(Stream stream, object data)
    {
        using var writer = new StreamWriter(stream, new UTF8Encoding(encoderShouldEmitUTF8Identifier: false), leaveOpen: true);
        _serializer.Serialize(writer, data);
    }
}
