using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Something that the player has earned and does not have yet: goods, a piece of equipment, a chest, or experience.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Debt
{
    /// <summary>Metres. Goods that lie closer together count as one heap.</summary>
    public const float HeapSize = 5;

    [JsonProperty("g")] public ResourceType Goods { get; init; } = ResourceType.None;
    [JsonProperty("i")] public string Item { get; init; } = "";
    [JsonProperty("c")] public OfferResourceType? Chest { get; init; }
    [JsonProperty("x")] public bool IsExperience { get; init; }

    /// <summary>How much the player has yet to take.</summary>
    [JsonProperty("n")] public int Amount { get; set; } = 1;

    /// <summary>Where the goods or the chest come from; see <see cref="IBaseResource.Placement"/>.</summary>
    [JsonProperty("f")] public string From { get; init; } = "";

    /// <summary>Whether even a full backpack takes the goods.</summary>
    [JsonProperty("w")] public bool IsNeverWasted { get; init; }

    /// <summary>The level in which the goods or the chest wait. If empty, they come to the player wherever he is.</summary>
    [JsonProperty("l")] public string Level { get; init; } = "";
    [JsonProperty("p")] public Vector3 Place { get; init; }

    /// <summary>Whether the debts can become one: the same thing in one place, and no chest.</summary>
    public bool IsLike(Debt other) => Chest is null && other.Chest is null && Vector3.Distance(Place, other.Place) < HeapSize
        && (Goods, Item, IsExperience, From, IsNeverWasted, Level) == (other.Goods, other.Item, other.IsExperience, other.From, other.IsNeverWasted, other.Level);
}
