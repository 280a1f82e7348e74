using System.Collections;
using System.Globalization;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Saves maps whose keys are enumeration values.</summary>
internal sealed class SavedEnumMapConverter(bool isStrict) : JsonConverter
{
    public override bool CanConvert(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && type.GetGenericArguments()[0].IsEnum;

    /// <summary>The serializer would write the same, but so slowly at first that players would feel a jerk.</summary>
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
        if (reader.TokenType == JsonToken.Null)
            return existing;
        SavedShape.Expect(reader, type, reader.TokenType == JsonToken.StartObject);
        var kinds = type.GetGenericArguments();
        var map = (IDictionary)Activator.CreateInstance(type)!;
        while (reader.Read() && reader.TokenType != JsonToken.EndObject)
        {
            var isKnown = SavedEnumConverter.TryRead(reader, kinds[0], isStrict, out var key);
            reader.Read();
            if (!isKnown || reader.TokenType == JsonToken.Null)
            {
                reader.Skip();
                continue;
            }
            SavedShape.Expect(reader, kinds[1], kinds[1] != typeof(int) || SavedShape.IsSingle(reader));
            map[key!] = kinds[1] == typeof(int) ? Convert.ToInt32(reader.Value, CultureInfo.InvariantCulture) : serializer.Deserialize(reader, kinds[1]);
        }
        return map;
    }
}
