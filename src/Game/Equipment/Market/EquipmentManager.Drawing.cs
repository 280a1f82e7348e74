namespace Tidemark.Game;

// Chooses a piece for the daily shop by chance.
public static partial class EquipmentManager
{
    private enum RollType
    {
        BigLuck,
        Luck,
        Equipped,
        Random,
    }

    /// <summary>Null if the daily shop has no items of this type.</summary>
    private static EquipmentItem? GetNewEquipmentItem(EquipmentItemType type, bool tryPredefined)
    {
        var ids = Settings.GetInventoryItemsOfType(type);
        if (tryPredefined && Settings.FirstDailyShopItems.FirstOrDefault(ids.Contains) is { } first)
            return new EquipmentItem(first);
        var owned = GameSaveData.Current.GetInventory().FindAll(item => !ExcludedShopItems.Contains(item.ID) && Settings.GetInventoryItemType(item.ID) == type);
        var all = ids.Where(id => !ExcludedShopItems.Contains(id)).ToList();
        if (all.Count == 0)
            return null;
        var unknown = all.FindAll(id => !owned.Exists(item => item.ID == id));
        if (unknown.Count == 0)
            return new EquipmentItem(all.GetRandom());

        if (unknown.Count == 1 && (HasLuck(Settings.DailyShopLuck) || HasLuck(Settings.BigDailyShopLuck)))
            return new EquipmentItem(unknown[0]);
        var best = owned.Select(item => GetPrice(item.ID)).DefaultIfEmpty(0).Max();
        var better = unknown.Where(id => GetPrice(id) > best).OrderBy(GetPrice).ToList();
        var roll = unknown.Count == 1 ? RollType.Random : Roll(hasOwned: owned.Count > 0);
        if (roll is RollType.BigLuck or RollType.Luck)
            return new EquipmentItem(better.Count == 0 ? unknown.GetRandom() : better[roll == RollType.BigLuck && better.Count > 1 ? 1 : 0]);
        if (roll == RollType.Equipped && GameSaveData.Current.GetEquippedItem(type) is { } worn && !ExcludedShopItems.Contains(worn.ID))
            return Improve(worn.ID, owned);
        if (unknown.Except(better).ToList() is { Count: > 0 } others)
            return new EquipmentItem(others.GetRandom());
        return owned.Count == 0 ? new EquipmentItem(better[0]) : Improve(owned.GetRandom().ID, owned);
    }

    private static RollType Roll(bool hasOwned)
    {
        if (HasLuck(Settings.BigDailyShopLuck))
            return RollType.BigLuck;
        if (HasLuck(Settings.DailyShopLuck))
            return hasOwned ? RollType.Luck : RollType.BigLuck;
        return HasLuck(Settings.EquippedItemDailyShopChance) ? RollType.Equipped : RollType.Random;
    }

    /// <summary>Another piece of the same kind, mostly of a higher level than the player has.</summary>
    private static EquipmentItem Improve(string id, List<EquipmentItem> owned)
    {
        var item = new EquipmentItem(id);
        var same = owned.FindAll(other => other.ID == id);
        if (same.Count == 0)
            return item;
        var highest = same.Max(other => other.Rarity);
        var rarity = highest > ItemRarity.Common && HasLuck(Settings.UncommonRarityDailyShopChance) ? highest : ItemRarity.Common;
        item.ReforgeTo(rarity, same.Where(other => other.Rarity == highest).Max(other => other.Level) + Settings.DailyShopLevelIncrease, markAsNew: false);
        return item;
    }

    // An item that the settings no longer know is worth nothing.
    private static int GetPrice(string id) => Settings.GetEquipmentItemEconomyDescriptor(id)?.GetBuyPrice(ItemRarity.Common, 1) ?? 0;

    private static bool HasLuck(float chance) => chance > 0 && World.Current.Random.Value() < chance;
}
