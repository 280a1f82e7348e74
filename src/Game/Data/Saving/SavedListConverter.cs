using System.Collections;
using System.Globalization;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Saves sets, and lists of enumeration values.</summary>
internal sealed class SavedListConverter(bool isStrict) : JsonConverter
{
    public override bool CanConvert(Type type) => ElementOf(type) is { } element && (element.IsEnum || IsA(type, typeof(HashSet<>)));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        foreach (var element in (IEnumerable)value!)
        {
            if (element is Enum)
                writer.WriteValue(element.ToString());
            else
                serializer.Serialize(writer, element);
        }
        writer.WriteEndArray();
    }

    public override object? ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return existing;
        SavedShape.Expect(reader, type, reader.TokenType == JsonToken.StartArray);
        var element = ElementOf(type)!;
        var values = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!;
        while (reader.Read() && reader.TokenType != JsonToken.EndArray)
        {
            SavedShape.Expect(reader, element, SavedShape.IsSingle(reader));
            if (reader.TokenType == JsonToken.Null)
                continue;
            if (!element.IsEnum)
                values.Add(Convert.ChangeType(reader.Value, element, CultureInfo.InvariantCulture));
            else if (SavedEnumConverter.TryRead(reader, element, isStrict, out var value))
                values.Add(value);
        }
        if (!type.IsArray)
            return IsA(type, typeof(List<>)) ? values : Activator.CreateInstance(type, values);
        var array = Array.CreateInstance(element, values.Count);
        values.CopyTo(array, 0);
        return array;
    }

    private static Type? ElementOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        return IsA(type, typeof(List<>)) || IsA(type, typeof(HashSet<>)) ? type.GetGenericArguments()[0] : null;
    }

    private static bool IsA(Type type, Type general) => type.IsGenericType && type.GetGenericTypeDefinition() == general;
}
