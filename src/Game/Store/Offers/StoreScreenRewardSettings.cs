using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>One thing that a pack of the store pays out.</summary>
[JsonObject(MemberSerialization.OptIn)]
public struct StoreScreenRewardSettings
{
    [field: Authored] [JsonProperty] public RewardType RewardType { get; set; }

    /// <summary>The goods or money that are paid out; not needed for items.</summary>
    [field: Authored] [JsonProperty] public ResourceType ResourceType { get; set; }

    /// <summary>The id of the item that <see cref="RewardType.Bag"/> pays out.</summary>
    [field: Authored(Names = typeof(ItemNames))] [JsonProperty] public string? Id { get; set; }

    [field: Authored] [JsonProperty] public int Amount { get; set; }
}
