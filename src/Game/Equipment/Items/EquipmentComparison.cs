namespace Tidemark.Game;

/// <summary>Tells which of two pieces of equipment is better.</summary>
public static class EquipmentComparison
{
    /// <summary>The values that decide, the most important first.</summary>
    private static readonly StatType[] StatsToCompare = [StatType.AttackPowerBonus, StatType.HealthBonus, StatType.HealthRestoreBonus];

    /// <returns>Above 0 if the first is better, below 0 if the other is.</returns>
    public static float CompareStatsTo(this EquipmentItem item, EquipmentItem other)
    {
        var (own, its) = (FindBoosts(item), FindBoosts(other));
        foreach (var stat in StatsToCompare)
        {
            var (mine, his) = (own?.Find(boost => boost.Stat == stat), its?.Find(boost => boost.Stat == stat));
            if (mine is not null)
                return his is null ? 1 : Compare(mine, item, his, other);
            if (his is not null)
                return -1;
        }
        // If neither item raises any of these values, another value that both raise decides.
        return own is [var share, ..] && its?.Find(boost => boost.Stat == share.Stat) is { } same ? Compare(share, item, same, other) : 0;
    }

    /// <summary>Compares an item with the best one of its type that the player owns.</summary>
    public static float CompareStatsToOwned(this EquipmentItem item)
    {
        var (type, least) = (GameSettings.Instance.GetInventoryItemType(item.ID), float.MaxValue);
        foreach (var own in GameSaveData.Current.GetInventory())
        {
            if (GameSettings.Instance.GetInventoryItemType(own.ID) == type)
                least = Math.Min(least, item.CompareStatsTo(own));
        }
        return least;
    }

    private static List<GameSettings.Boost>? FindBoosts(EquipmentItem item) => GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID)?.Boosts;

    /// <summary>Compares the numbers that are written on the items.</summary>
    private static float Compare(GameSettings.Boost mine, EquipmentItem item, GameSettings.Boost his, EquipmentItem other) =>
        mine.GetShownValue(item.Rarity, item.Level) - his.GetShownValue(other.Rarity, other.Level);
}
