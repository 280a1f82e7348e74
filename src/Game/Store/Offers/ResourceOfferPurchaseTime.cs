using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>When a resource offer was last bought, for its cooldown.</summary>
[JsonObject(MemberSerialization.OptIn)]
public struct ResourceOfferPurchaseTime
{
    /// <summary>Notes that the offer is bought now.</summary>
    public ResourceOfferPurchaseTime(string offerName)
    {
        OfferName = offerName;
        LastPurchaseTime = World.Current.Clock.UtcNow;
    }

    [JsonProperty] public string? OfferName { get; private set; }
    [JsonProperty] public DateTime LastPurchaseTime { get; private set; }

    /// <summary>Whether this is the result of a search that has found nothing.</summary>
    public readonly bool IsEmpty => string.IsNullOrEmpty(OfferName);
}
