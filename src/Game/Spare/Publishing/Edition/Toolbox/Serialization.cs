using Newtonsoft.Json;

namespace Tidemark.Game.Edition;

/// <summary>Writes a list as a JSON object.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Serialization<T>
{
    [JsonProperty("target")] public List<T> Target { get; set; } = [];
}
