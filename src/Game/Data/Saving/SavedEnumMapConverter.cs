using System.Collections;
using System.Globalization;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Reads maps from enumeration values, and leaves out the entries whose key this version does not know.</summary>
internal sealed class SavedEnumMapConverter : JsonConverter
{
    public override bool CanConvert(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && type.GetGenericArguments()[0].IsEnum;

    /// <summary>The serializer would write the same, but study each enumeration first, in the middle of the game.</summary>
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        foreach (DictionaryEntry entry in (IDictionary)value!)
        {
            writer.WritePropertyName(entry.Key.ToString()!);
            serializer.Serialize(writer, entry.Value);
        }
        writer.WriteEndObject();
    }

    public override object? ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        if (reader.TokenType != JsonToken.StartObject)
            return existing;
        var kinds = type.GetGenericArguments();
        var map = (IDictionary)Activator.CreateInstance(type)!;
        while (reader.Read() && reader.TokenType != JsonToken.EndObject)
        {
            var isKnown = SavedEnumConverter.TryRead(reader, kinds[0], out var key);
            reader.Read();
            if (isKnown)
                map[key!] = kinds[1] == typeof(int) ? Convert.ToInt32(reader.Value, CultureInfo.InvariantCulture) : serializer.Deserialize(reader, kinds[1]);
            else
                reader.Skip();
        }
        return map;
    }
}
