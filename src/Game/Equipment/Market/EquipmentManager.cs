namespace Tidemark.Game;

/// <summary>Chooses the pieces that the daily shop offers.</summary>
public static partial class EquipmentManager
{
    private const int MostDraws = 5;

    private static readonly EquipmentItemType[] Slots =
        [EquipmentItemType.Weapon, EquipmentItemType.Shield, EquipmentItemType.Cape, EquipmentItemType.Helmet, EquipmentItemType.Armor, EquipmentItemType.Artifact];

    /// <summary>The sword that every player gets, and the healing bottle of the prologue.</summary>
    public static IReadOnlyList<string> ExcludedShopItems { get; } = [GameSettings.DefaultWeaponID, "health_bottle"];

    private static GameSettings Settings => GameSettings.Instance;

    /// <param name="items">Holds the new offers afterwards.</param>
    /// <param name="tryPredefined">Whether the offers of the very first day are wanted.</param>
    public static void FillWithNewDailyShopItems(List<DailyShopItem> items, bool tryPredefined)
    {
        items.Clear();
        foreach (var slot in Slots)
        {
            if ((GetNewEquipmentItem(slot, tryPredefined) ?? DrawForAnother(slot)) is { } item)
                items.Add(new DailyShopItem(item, isSold: false));
        }
    }

    /// <summary>Replaces the offers. If the new ones are all the same as the old ones, it tries again a few times.</summary>
    public static void UpdateDailyShopItems(List<DailyShopItem> items)
    {
        var offers = new List<DailyShopItem>(Slots.Length);
        for (var draw = 0; draw < MostDraws; draw++)
        {
            FillWithNewDailyShopItems(offers, tryPredefined: false);
            if (!offers.TrueForAll(offer => items.Exists(old => old.Item.IsTheSame(offer.Item))))
                break;
        }
        items.Clear();
        items.AddRange(offers);
    }

    /// <summary>Makes one of the offers better than the player's own equipment, if there is such a piece.</summary>
    public static void OfferImprovement(IReadOnlyList<DailyShopItem> offers)
    {
        var open = offers.Where(static offer => !offer.IsSold).ToList();
        if (open.Exists(static offer => IsImprovement(offer.Item)))
            return;
        var better = open.SelectMany(static offer => Settings.GetInventoryItemsOfType(Settings.GetInventoryItemType(offer.Item.ID)))
            .Select(static id => new EquipmentItem(id)).Where(IsImprovement).MinBy(static item => GetPrice(item.ID));
        if (better is not null)
            open.Find(offer => Settings.GetInventoryItemType(offer.Item.ID) == Settings.GetInventoryItemType(better.ID))!.Item = better;
    }

    private static bool IsImprovement(EquipmentItem item) => !ExcludedShopItems.Contains(item.ID) && item.CompareStatsToOwned() > 0;

    private static EquipmentItem? DrawForAnother(EquipmentItemType slot)
    {
        Log.Error($"The daily shop has no items of the type {slot}.");
        return Slots.Where(other => other != slot).Select(other => GetNewEquipmentItem(other, tryPredefined: false)).FirstOrDefault(item => item is not null);
    }
}
