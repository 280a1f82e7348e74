using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Saves a <see cref="Vector3"/> as "x", "y" and "z", and a <see cref="Quaternion"/> with "w" too.</summary>
internal sealed class SavedAxesConverter : JsonConverter
{
    private static readonly string[] Names = ["x", "y", "z", "w"];

    public override bool CanConvert(Type type) => type == typeof(Vector3) || type == typeof(Quaternion);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        float[] axes = value is Quaternion turn ? [turn.X, turn.Y, turn.Z, turn.W] : value is Vector3 place ? [place.X, place.Y, place.Z] : [];
        writer.WriteStartObject();
        for (var i = 0; i < axes.Length; i++)
        {
            writer.WritePropertyName(Names[i]);
            writer.WriteValue(axes[i]);
        }
        writer.WriteEndObject();
    }

    public override object ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        SavedShape.Expect(reader, type, reader.TokenType is JsonToken.StartObject or JsonToken.Null);
        Span<float> axes = stackalloc float[Names.Length];
        while (reader.TokenType != JsonToken.Null && reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            var axis = Array.IndexOf(Names, (string)reader.Value!);
            reader.Read();
            SavedShape.Expect(reader, type, axis < 0 || SavedShape.IsSingle(reader));
            if (axis >= 0)
                axes[axis] = Convert.ToSingle(reader.Value, CultureInfo.InvariantCulture);
            else
                reader.Skip();
        }
        return type == typeof(Vector3) ? new Vector3(axes) : new Quaternion(axes[0], axes[1], axes[2], axes[3]);
    }
}
