namespace Tidemark.Game;

/// <summary>An item that can be found or bought: where it is worn, what it costs and what it gives.</summary>
public sealed class InventoryItemEconomyDescriptor : BaseInventoryItemDescriptor
{
    [Authored] private int _priceToBuy;

    [field: Authored] public EquipmentItemType Type { get; private set; }

    /// <summary>How good the item is among those of its type, from 1 to 4.</summary>
    [field: Authored] public int Tier { get; private set; } = 1;

    [field: Authored] public List<GameSettings.Boost> Boosts { get; private set; } = [];

    private static GameSettings Settings => GameSettings.Instance;

    public int GetBuyPrice(ItemRarity rarity, int level) =>
        (int)((Settings.ItemLevelPriceMultiplier * (level - 1) + 1) * _priceToBuy * Settings.GetItemPriceMultiplier(rarity) * Settings.GlobalSaleFactor);

    /// <summary>What the shop pays for the item. A running sale lowers this twice, as it already lowers the price to buy.</summary>
    public int GetSellPrice(ItemRarity rarity, int level) => (int)(Settings.ItemSellCostModifier * GetBuyPrice(rarity, level) * Settings.GlobalSaleFactor);
}
