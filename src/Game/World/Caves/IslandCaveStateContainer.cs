using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What the save knows of one level, such as the health of its foes.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class IslandCaveStateContainer
{
    [JsonProperty("hc"), SavedAlsoAs("_enemyHealthConditions")] private Dictionary<string, float> _enemyHealthConditions = [];
    [JsonProperty("lst"), SavedAlsoAs("_lastStoreTime")] private DateTime _lastStoreTime;

    [JsonProperty("dr"), SavedAlsoAs("_dropedResources")] public ResourceStorageContainer DroppedResources { get; private set; } = new();
    [JsonProperty("drp"), SavedAlsoAs("_dropedResourcesPoint")] public Vector3 DroppedResourcesPoint { get; set; }

    /// <summary>The treasure of a boss in the saves of earlier versions. When such a save is loaded, it becomes a <see cref="Debt"/> to the player.</summary>
    [JsonProperty("bt")] public ResourceStorageContainer Treasure { get; private set; } = new();

    /// <summary>How many times the hero has gathered goods in this level. Stays 0 on the main island.</summary>
    [JsonProperty("rc"), SavedAlsoAs("_collecctedResourceCounter")] public int CollectedResourceCounter { get; set; }

    public void SetEntityHealthCondition(string id, float health) => _enemyHealthConditions[id] = health;

    public bool GetEntityHealthCondition(string id, out float health) => _enemyHealthConditions.TryGetValue(id, out health);

    public void ClearEntityHealthCondition(string id) => _enemyHealthConditions.Remove(id);

    public void UpdateStoreTime() => _lastStoreTime = World.Current.Clock.UtcNow;

    /// <summary>Seconds since the health of the foes was noted.</summary>
    public float GetLastStoreTimeDelta() => Math.Max(0, (float)(World.Current.Clock.UtcNow - _lastStoreTime).TotalSeconds);
}
