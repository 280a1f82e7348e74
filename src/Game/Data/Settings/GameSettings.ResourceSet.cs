using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    /// <summary>An amount of one resource, in prices and rewards. Authored ones are shared, so nobody changes them.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    public sealed class ResourceSet
    {
        [Authored, JsonProperty] private ResourceType _type;
        [Authored, JsonProperty] private int _count;

        public ResourceType Type => _type;
        public int Count => _count;

        public static ResourceSet Create(ResourceType type, int count) => new() { _type = type, _count = count };
    }
}
