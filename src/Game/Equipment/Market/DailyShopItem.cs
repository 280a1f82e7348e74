using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>A piece that the daily shop offers today.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DailyShopItem
{
    public DailyShopItem(EquipmentItem item, bool isSold) => (Item, IsSold) = (item, isSold);

    // Used when a save is read.
    private DailyShopItem() => Item = null!;

    [JsonProperty] public EquipmentItem Item { get; set; }
    [JsonProperty] public bool IsSold { get; set; }
}
