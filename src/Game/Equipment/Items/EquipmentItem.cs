using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>One piece of equipment, which the player owns or a shop offers.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class EquipmentItem
{
    public const int MaxLevel = 10;

    [JsonProperty] private int _level;

    /// <summary>A piece for the daily shop.</summary>
    public EquipmentItem(string id) : this(id, ItemRarity.Common, 1) => IsNew = false;

    public EquipmentItem(string id, ItemRarity rarity, int level)
    {
        Key = Guid.NewGuid();
        ID = id;
        Rarity = rarity;
        _level = level;
        IsNew = true;
    }

    /// <summary>Another piece of the same kind, rarity and level.</summary>
    public EquipmentItem(EquipmentItem source) : this(source.ID, source.Rarity, source._level) { }

    [JsonConstructor]
    private EquipmentItem() { }

    [JsonProperty("_key")] public Guid Key { get; private set; }
    [JsonProperty("_id")] public string ID { get; private set; } = "";
    [JsonProperty("_rarity")] public ItemRarity Rarity { get; private set; }

    /// <summary>Whether the player has yet to look at the piece.</summary>
    [JsonProperty("_isNew")] public bool IsNew { get; set; }

    public int Level => Math.Clamp(_level, 1, MaxLevel);

    /// <summary>Makes the piece one step rarer, up to legendary.</summary>
    public void Reforge(int newLevel)
    {
        if (Rarity != ItemRarity.Legendary)
            ReforgeTo(Rarity + 1, newLevel, true);
    }

    public void ReforgeTo(ItemRarity rarity, int level, bool markAsNew) => (Rarity, _level, IsNew) = (rarity, level, markAsNew);

    /// <summary>Sorts the highest level first.</summary>
    public int CompareByLevelTo(EquipmentItem other) => other._level - _level;

    /// <summary>Whether kind, rarity and level are the same.</summary>
    public bool IsTheSame(EquipmentItem item) => ID == item.ID && Rarity == item.Rarity && _level == item._level;
}
