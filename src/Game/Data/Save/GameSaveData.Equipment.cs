using Newtonsoft.Json;

namespace Tidemark.Game;

// What the hero wears.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<EquipmentItemType, Guid> _equipment = [];

    /// <summary>Raised with a kind of item, and the item of this kind that the hero wears now.</summary>
    public event Action<EquipmentItemType, EquipmentItem?>? InventoryItemEquipped;

    /// <summary>The keys of the worn items, by their kinds.</summary>
    public IReadOnlyDictionary<EquipmentItemType, Guid> GetEquippedItems() => _equipment;

    public Guid GetEquippedItemKey(EquipmentItemType type) => _equipment.GetValueOrDefault(type);
    public EquipmentItem? GetEquippedItem(EquipmentItemType type) => IsItemTypeEquipped(type) ? GetItemFromInventory(GetEquippedItemKey(type)) : null;
    public bool IsItemTypeEquipped(EquipmentItemType type) => GetEquippedItemKey(type) != Guid.Empty;

    public void EquipItem(EquipmentItem item)
    {
        if (Settings.GetEquipmentItemEconomyDescriptor(item.ID) is not { } known)
        {
            Log.Error($"The item '{item.ID}' cannot be worn, since nobody knows it.");
            return;
        }
        var touched = GetBoostStats(GetEquippedItem(known.Type));
        _equipment[known.Type] = item.Key;
        RecalculateInventoryBonus();
        InventoryItemEquipped?.Invoke(known.Type, item);
        InvokeBonusRecalculatedEvents(touched.Concat(GetBoostStats(item)));
    }

    public void UnEquipItem(EquipmentItemType type)
    {
        if (!IsItemTypeEquipped(type))
            return;
        var touched = GetBoostStats(GetEquippedItem(type));
        _equipment.Remove(type);
        RecalculateInventoryBonus();
        InventoryItemEquipped?.Invoke(type, null);
        InvokeBonusRecalculatedEvents(touched);
    }

    /// <summary>Puts on an item of this id and rarity. If the player has none, he gets a common one.</summary>
    public void EnsureItemEquipped(string id, ItemRarity rarity)
    {
        if (GetItemFromInventory(id, rarity) is not { } item)
            _inventory.Add(item = new EquipmentItem(id, ItemRarity.Common, 1));
        EquipItem(item);
    }

    public void EquipDefaultWeapon() => EnsureItemEquipped(GameSettings.DefaultWeaponID, ItemRarity.Common);

    /// <summary>Adds up the boosts of all worn items.</summary>
    public void RecalculateInventoryBonus()
    {
        _inventoryBonus.Clear();
        foreach (var key in _equipment.Values)
        {
            if (GetItemFromInventory(key) is not { } item)
                continue;
            if (Settings.GetEquipmentItemEconomyDescriptor(item.ID) is not { } known)
            {
                Log.Error("Can't find Inventory Item with id " + item.ID);
                continue;
            }
            foreach (var boost in known.Boosts)
                AddBoost(boost, item.Rarity, item.Level, _inventoryBonus);
        }
    }

    private static List<StatType> GetBoostStats(EquipmentItem? item) =>
        item is not null && Settings.GetEquipmentItemEconomyDescriptor(item.ID) is { } known ? known.Boosts.ConvertAll(boost => boost.Stat) : [];
}
