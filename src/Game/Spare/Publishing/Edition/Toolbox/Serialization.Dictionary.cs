using Newtonsoft.Json;

namespace Tidemark.Game.Edition;

/// <summary>Writes a dictionary as two lists.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Serialization<TKey, TValue> where TKey : notnull
{
    [JsonProperty("keys")] private List<TKey> _keys = [];
    [JsonProperty("values")] private List<TValue> _values = [];

    [JsonIgnore]
    public Dictionary<TKey, TValue> Target
    {
        get => _keys.Zip(_values).ToDictionary(pair => pair.First, pair => pair.Second);
        set => (_keys, _values) = ([.. value.Keys], [.. value.Values]);
    }
}
