using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Keeps a place as "x", "y" and "z".</summary>
internal sealed class SavedVectorConverter : JsonConverter<Vector3>
{
    public override void WriteJson(JsonWriter writer, Vector3 value, JsonSerializer serializer) =>
        serializer.Serialize(writer, new Axes(value.X, value.Y, value.Z));

    public override Vector3 ReadJson(JsonReader reader, Type type, Vector3 existing, bool hasExisting, JsonSerializer serializer)
    {
        var axes = serializer.Deserialize<Axes>(reader);
        return new Vector3(axes.x, axes.y, axes.z);
    }

    private readonly record struct Axes(float x, float y, float z);
}
