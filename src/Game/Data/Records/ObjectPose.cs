using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Where a saved object stands.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ObjectPose
{
    public ObjectPose() { }

    public ObjectPose(Vector3 position, Quaternion rotation) => (Position, Rotation) = (position, rotation);

    [JsonProperty("p"), SavedAlsoAs("_position")] public Vector3 Position { get; set; }
    [JsonProperty("r"), SavedAlsoAs("_rotation")] public Quaternion Rotation { get; set; } = Quaternion.Identity;
}
