using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private InventorySettings _inventorySettings = new();

    public bool AutoEquipInventory => _inventorySettings.AutoEquipInventory;

    /// <summary>
    /// The chance, from 0 to 1, that the player finds a kind of item that he has merged before. The same chance decides whether a found item is as
    /// rare as the merged one.
    /// </summary>
    public float UpgradedInventoryResourceSpawnChance => _inventorySettings.UpgradedInventoryResourceSpawnChance;

    public float ItemLevelBoost => _inventorySettings.ItemLevelBoost;
    public float ItemLevelPriceMultiplier => _inventorySettings.ItemLevelPriceMultiplier;
    public float ItemSellCostModifier => _inventorySettings.ItemSellCostModifier;

    /// <summary>Prices of equipment are set in gold. The trader takes and gives this many coins for each piece of gold.</summary>
    public int ShopCoinsForGold => _inventorySettings.ShopCoinsForGold;
    public IReadOnlyList<InventoryItemEconomyDescriptor> InventoryItemEconomyDescriptors => _inventorySettings.InventoryItemEconomyDescriptors;

    // The sums of the weights by which the rarity and the level of a found item are chosen.
    public float TotalDropRates => _inventorySettings.ItemsDropRates.Sum();
    public float TotalLevelsDropRates => _inventorySettings.ItemsLevelsDropRates.Sum();

    public IReadOnlyList<InventoryItemEconomyDescriptor> GetInventoryItemDescriptors() => InventoryItemEconomyDescriptors;

    public InventoryItemEconomyDescriptor? GetEquipmentItemEconomyDescriptor(string id) =>
        _inventorySettings.InventoryItemEconomyDescriptors.Find(item => item.Id == id);

    public List<InventoryItemEconomyDescriptor> GetInventoryItemDescriptorsByType(EquipmentItemType type) =>
        _inventorySettings.InventoryItemEconomyDescriptors.FindAll(item => item.Type == type);

    /// <summary>Where an item is worn. An unknown item counts as a helmet.</summary>
    public EquipmentItemType GetInventoryItemType(string id)
    {
        if (_inventorySettings.TypesById.TryGetValue(id, out var type))
            return type;
        Log.Error($"Inventory item with id {id} was not found.");
        return EquipmentItemType.Helmet;
    }

    public IReadOnlyList<string> GetInventoryItemsOfType(EquipmentItemType type)
    {
        if (_inventorySettings.IdsByType.TryGetValue(type, out var ids))
            return ids;
        Log.Error($"Inventory items with type {type} was not found.");
        return [];
    }

    public Sprite? GetInventoryItemSprite(string id) => World.Current.Content.Find<Sprite>(id);

    public BoostTypeDescriptor? GetBoostTypeDescriptor(StatType type) => _inventorySettings.BoostTypeDescriptor.Find(stat => stat.Type == type);
    public string GetBoostTypeDescriptionKey(StatType type) => GetBoostTypeDescriptor(type)?.DescriptionKey ?? "";
    public Sprite? GetBoostIcon(StatType type) => GetBoostTypeDescriptor(type)?.Icon;
    public Sprite? GetBoostIconSmall(StatType type) => GetBoostTypeDescriptor(type)?.IconSmall;

    public float GetItemRarityBoost(ItemRarity rarity) => At(_inventorySettings.ItemsRarityBoosts, (int)rarity);
    public float GetItemPriceMultiplier(ItemRarity rarity) => At(_inventorySettings.ItemsPriceMultiplier, (int)rarity);
    public float GetItemDropRate(ItemRarity rarity) => At(_inventorySettings.ItemsDropRates, (int)rarity);
    public float GetItemLevelsDropRate(int level) => At(_inventorySettings.ItemsLevelsDropRates, Math.Clamp(level, 1, EquipmentItem.MaxLevel));

    /// <summary>The price of merging three items into one of the given rarity.</summary>
    public IReadOnlyList<ResourcePrice>? GetEquipmentUpgradeCost(EquipmentItemType type, ItemRarity rarity) =>
        _inventorySettings.EquipmentUpgradeCost.Find(slot => slot.EquipmentType == type)?.Prices.Find(price => price.Rarity == rarity)?.Price;

    private static float At(List<float> values, int index) => index >= 0 && index < values.Count ? values[index] : 1;

    /// <summary>How players see a value that equipment and monuments can raise.</summary>
    public sealed class BoostTypeDescriptor
    {
        [field: Authored] public StatType Type { get; private set; } = StatType.None;
        [field: Authored(Names = typeof(TextNames))] public string DescriptionKey { get; private set; } = "";
        [field: Authored] public Sprite? Icon { get; private set; }
        [field: Authored] public Sprite? IconSmall { get; private set; }

        /// <summary>Whether players see up to two decimals instead of one.</summary>
        [field: Authored] public bool FloatFormat { get; private set; }
    }

    public sealed class ResourcePrice
    {
        [field: Authored] public ResourceType Type { get; private set; }
        [field: Authored] public int Amount { get; private set; }
    }

    private sealed class EquipmentUpgradePrices
    {
        [field: Authored] public ItemRarity Rarity { get; private set; }
        [field: Authored] public List<ResourcePrice> Price { get; private set; } = [];
    }

    private sealed class EquipmentUpgradeSetup
    {
        [field: Authored] public EquipmentItemType EquipmentType { get; private set; }
        [field: Authored] public List<EquipmentUpgradePrices> Prices { get; private set; } = [];
    }

    private sealed class InventorySettings
    {
        private Dictionary<string, EquipmentItemType>? _typesById;
        private Dictionary<EquipmentItemType, List<string>>? _idsByType;

        [field: Authored, JsonIgnore] public List<BoostTypeDescriptor> BoostTypeDescriptor { get; private set; } = [];
        [field: Authored] public List<InventoryItemEconomyDescriptor> InventoryItemEconomyDescriptors { get; private set; } = [];
        [field: Authored] public bool AutoEquipInventory { get; private set; } = true;
        [field: Authored] public float UpgradedInventoryResourceSpawnChance { get; private set; } = 0.25f;
        [field: Authored] public int ShopItemsOfferPeriod { get; private set; } = 5;               // seconds
        [field: Authored] public int ShopCoinsForGold { get; private set; } = 1;

        /// <summary>Weights by level, from 0 on. The first two must be equal, as the game uses the second one for level 0, too.</summary>
        [field: Authored] public List<float> ItemsLevelsDropRates { get; private set; } = [];

        // Each list of numbers below has one entry for each rarity.
        [field: Authored] public List<float> ItemsDropRates { get; private set; } = [];
        [field: Authored] public List<float> ItemsRarityBoosts { get; private set; } = [];
        [field: Authored] public float ItemLevelBoost { get; private set; } = 0.01f;
        [field: Authored] public List<float> ItemsPriceMultiplier { get; private set; } = [];
        [field: Authored] public float ItemLevelPriceMultiplier { get; private set; } = 0.01f;
        [field: Authored] public float ItemSellCostModifier { get; private set; } = 0.6f;
        [field: Authored] public List<EquipmentUpgradeSetup> EquipmentUpgradeCost { get; private set; } = [];

        public Dictionary<string, EquipmentItemType> TypesById
        {
            get
            {
                if (_typesById is null)
                {
                    _typesById = [];
                    foreach (var item in InventoryItemEconomyDescriptors)
                        _typesById[item.Id] = item.Type;
                }
                return _typesById;
            }
        }

        public Dictionary<EquipmentItemType, List<string>> IdsByType =>
            _idsByType ??= InventoryItemEconomyDescriptors.GroupBy(item => item.Type).ToDictionary(slot => slot.Key, slot => slot.Select(item => item.Id).ToList());

        public void ForgetTables() => (_typesById, _idsByType) = (null, null);
    }
}
