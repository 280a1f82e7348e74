using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Keeps a rotation as "x", "y", "z" and "w".</summary>
internal sealed class SavedRotationConverter : JsonConverter<Quaternion>
{
    public override void WriteJson(JsonWriter writer, Quaternion value, JsonSerializer serializer) =>
        serializer.Serialize(writer, new Axes(value.X, value.Y, value.Z, value.W));

    public override Quaternion ReadJson(JsonReader reader, Type type, Quaternion existing, bool hasExisting, JsonSerializer serializer)
    {
        var axes = serializer.Deserialize<Axes>(reader);
        return new Quaternion(axes.x, axes.y, axes.z, axes.w);
    }

    private readonly record struct Axes(float x, float y, float z, float w);
}
