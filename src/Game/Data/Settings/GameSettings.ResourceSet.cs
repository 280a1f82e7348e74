namespace Tidemark.Game;

public sealed partial class GameSettings
{
    /// <summary>An amount of one resource, in prices and rewards. Authored ones are shared, so nobody changes them.</summary>
    public sealed class ResourceSet
    {
        [field: Authored] public ResourceType Type { get; private set; }
        [field: Authored] public int Count { get; private set; }

        public static ResourceSet Create(ResourceType type, int count) => new() { Type = type, Count = count };
    }
}
