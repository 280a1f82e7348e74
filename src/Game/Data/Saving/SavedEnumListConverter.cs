using System.Collections;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Reads lists and sets of enumeration values, and leaves out those that this version does not know.</summary>
internal sealed class SavedEnumListConverter : JsonConverter
{
    public override bool CanConvert(Type type) => ElementOf(type) is { IsEnum: true };

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        foreach (var element in (IEnumerable)value!)
            writer.WriteValue(element.ToString());
        writer.WriteEndArray();
    }

    public override object? ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        if (reader.TokenType != JsonToken.StartArray)
            return existing;
        var element = ElementOf(type)!;
        var values = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!;
        while (reader.Read() && reader.TokenType != JsonToken.EndArray)
        {
            if (SavedEnumConverter.TryRead(reader, element, out var value))
                values.Add(value);
        }
        if (!type.IsArray)
            return Activator.CreateInstance(type, values);
        var array = Array.CreateInstance(element, values.Count);
        values.CopyTo(array, 0);
        return array;
    }

    private static Type? ElementOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        var isKnown = type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(List<>) || type.GetGenericTypeDefinition() == typeof(HashSet<>));
        return isKnown ? type.GetGenericArguments()[0] : null;
    }
}
