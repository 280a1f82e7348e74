using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>A piece that the daily shop offers today.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DailyShopItem(EquipmentItem item, bool isSold)
{
    [JsonProperty] public EquipmentItem Item { get; } = item;
    [JsonProperty] public bool IsSold { get; set; } = isSold;
}
