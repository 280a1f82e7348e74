using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Keeps one level for each kind of goods, such as the speed level of each gem mine.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ResourceLevelContainer
{
    [JsonProperty] private Dictionary<ResourceType, int> _levels = [];
    private readonly Dictionary<ResourceType, Action<int>?> _levelChanged = [];

    public int GetLevelIndex(ResourceType type) => _levels.GetValueOrDefault(type);

    public void SetLevelIndex(ResourceType type, int level)
    {
        _levels[type] = level;
        _levelChanged.GetValueOrDefault(type)?.Invoke(level);
    }

    public void IncreaseLevelIndex(ResourceType type) => SetLevelIndex(type, GetLevelIndex(type) + 1);

    public void SubscribeLevelChanged(ResourceType type, Action<int> listener)
    {
        _levelChanged[type] = _levelChanged.GetValueOrDefault(type) + listener;
        listener(GetLevelIndex(type));
    }

    public void UnsubscribeLevelChanged(ResourceType type, Action<int> listener) =>
        _levelChanged[type] = _levelChanged.GetValueOrDefault(type) - listener;
}
