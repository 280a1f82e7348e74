using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What the player did since he last completed a mission on an island, as the statistics want it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class IslandStepData
{
    [JsonProperty("incommingCurrency")] public Dictionary<ResourceType, int> IncommingCurrency { get; private set; } = [];
    [JsonProperty("outcommingCurrency")] public Dictionary<ResourceType, int> OutcommingCurrency { get; private set; } = [];
    [JsonProperty("iapProductIds")] public List<string> IapProductIds { get; private set; } = [];
    [JsonProperty("rewardedVideoCount")] public int RewardedVideoCount { get; set; }
    [JsonProperty("completedCaveCount")] public int CompletedCaveCount { get; set; }
    [JsonProperty("enemyKillCountCount")] public int EnemyKillCountCount { get; set; }
    [JsonProperty("petCount")] public int PetCount { get; set; }
    [JsonProperty("backPackCount")] public int BackPackCount { get; set; }
    [JsonProperty("sessionCount")] public int SessionCount { get; set; }

    /// <summary>How many missions of this island were reported as done before.</summary>
    [JsonProperty("step")] public int Step { get; set; }

    [JsonProperty("currentMission")] public string CurrentMission { get; set; } = "";
    [JsonProperty("currentLocation")] public string CurrentLocation { get; set; } = "";
}
