using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Saves an enumeration value as its name.</summary>
/// <param name="isStrict">Whether an unknown name is an error. Otherwise the member keeps its value.</param>
internal sealed class SavedEnumConverter(bool isStrict) : JsonConverter
{
    public override bool CanConvert(Type type) => (Nullable.GetUnderlyingType(type) ?? type).IsEnum;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value?.ToString());

    public override object? ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        var kind = Nullable.GetUnderlyingType(type);
        if (reader.TokenType == JsonToken.Null && kind is not null)
            return null;
        return TryRead(reader, kind ?? type, isStrict, out var value) ? value : existing ?? (kind is null ? Activator.CreateInstance(type) : null);
    }

    internal static bool TryRead(JsonReader reader, Type type, bool isStrict, out object? value)
    {
        SavedShape.Expect(reader, type, SavedShape.IsSingle(reader));
        var text = Convert.ToString(reader.Value, System.Globalization.CultureInfo.InvariantCulture) ?? "";
        if (SavedName.TryParse(type, text, out value))
            return true;
        if (isStrict)
            throw new JsonSerializationException($"'{text}' at {reader.Path} is no {type.Name}.");
        Log.Warning($"'{text}' at {reader.Path} is no {type.Name} of this version and was skipped.");
        return false;
    }
}
