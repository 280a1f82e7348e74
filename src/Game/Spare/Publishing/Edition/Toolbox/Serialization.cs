using Newtonsoft.Json;

namespace Tidemark.Game.Edition;

/// <summary>Writes a list as an object of its own.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Serialization<T>
{
    [JsonProperty("target")] public List<T> Target { get; set; } = [];
}
