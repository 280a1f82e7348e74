using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>One of the <see cref="DailyProducts"/> of the store.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class StoreScreenDailyProductDescriptor
{
    [JsonProperty("_resourceType")] public ResourceType ResourceType { get; private set; }
    [JsonProperty("_resourceAmount")] public int ResourceAmount { get; private set; }
    [JsonProperty("_priceResourceType")] public ResourceType PriceResourceType { get; private set; }

    /// <summary>The price; 0 when the product is paid for with videos.</summary>
    [JsonProperty("_priceResourceAmount")] public int PriceResourceAmount { get; private set; }

    /// <summary>The videos still to be watched.</summary>
    [JsonProperty("_rewardedVideoCount")] public int RewardedVideoCount { get; set; }

    [JsonProperty("_purchased")] public bool Purchased { get; set; }

    public static StoreScreenDailyProductDescriptor Create(
        ResourceType resourceType, int resourceAmount, ResourceType priceResourceType, int priceResourceAmount, int rewardedVideoCount) => new()
        {
            ResourceType = resourceType,
            ResourceAmount = resourceAmount,
            PriceResourceType = priceResourceType,
            PriceResourceAmount = priceResourceAmount,
            RewardedVideoCount = rewardedVideoCount,
            Purchased = rewardedVideoCount <= 0 && priceResourceAmount <= 0,
        };
}
