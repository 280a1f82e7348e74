using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Which place of a kind (a dig hole, a big tree …) is open in each zone, and when places were last chosen.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class IslandZoneUpdateContainer
{
    [JsonProperty] private DateTime _lastUpdateTime;
    [JsonProperty] private Dictionary<string, string?> _zones = [];
    [JsonProperty] private Dictionary<string, string?> _clearedZones = [];
    [JsonProperty] private List<string> _usedAsFirst = [];

    /// <summary>Seconds left of a period that began when places were last chosen.</summary>
    public float TimeToUpdate(float period) => Cooldown.GetTimeLeft(_lastUpdateTime, period);

    public bool IsReadyToUpdate(float period) => Cooldown.IsOver(_lastUpdateTime, period);

    public void UpdateTime() => _lastUpdateTime = World.Current.Clock.UtcNow;

    /// <summary>Lets the period count as over.</summary>
    public void ClearTime() => _lastUpdateTime = default;

    public bool HasClearedElement(string zoneId) => !string.IsNullOrEmpty(GetClearedElement(zoneId));

    /// <summary>The element that was used up last in the zone, until the next one opens.</summary>
    public string? GetClearedElement(string zoneId) => _clearedZones.GetValueOrDefault(zoneId);

    public string? GetActiveElement(string zoneId) => _zones.GetValueOrDefault(zoneId);

    public void SetActiveElement(string zoneId, string elementId)
    {
        _zones[zoneId] = elementId;
        _clearedZones[zoneId] = null;
    }

    /// <summary>Notes that the element is used up.</summary>
    public void ClearActiveElement(string zoneId, string elementId)
    {
        _zones[zoneId] = null;
        _clearedZones[zoneId] = elementId;
    }

    public bool WasUsedAsFirst(string id) => _usedAsFirst.Contains(id);

    public void UseAsFirst(string id)
    {
        if (!WasUsedAsFirst(id))
            _usedAsFirst.Add(id);
    }
}
