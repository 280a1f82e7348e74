namespace Tidemark.Game;

// What the item shop offers.
public sealed partial class GameSettings
{
    private const int HighestTier = 4;

    /// <summary>The items that the shop offers now, at most one for each kind of equipment.</summary>
    public List<EquipmentItem> GetInventoryItemsForShop()
    {
        if (GameSaveData.Instance is not { } save)
            return [];

        var now = World.Current.Clock.UtcNow;
        var seconds = Math.Truncate((now - save.LastShopItemsOfferTime).TotalSeconds);
        var isDue = seconds >= _inventorySettings.ShopItemsOfferPeriod;
        var items = new List<EquipmentItem>();
        for (var slot = EquipmentItemType.Helmet; slot <= EquipmentItemType.Cape; slot++)
        {
            var offer = save.GetLastOfferedShopItem(slot);
            var isOwned = !string.IsNullOrWhiteSpace(offer) && save.GetItemsCount(offer) > 0;
            if (isDue || isOwned || string.IsNullOrWhiteSpace(offer) || EquipmentManager.ExcludedShopItems.Contains(offer))
                offer = GenerateOfferItem(save, slot, isOwned);
            if (!string.IsNullOrEmpty(offer))
                items.Add(new EquipmentItem(offer, ItemRarity.Common, 1));
        }
        // After the clock was set back, the period starts anew.
        if (isDue || seconds < 0)
            save.LastShopItemsOfferTime = now;
        return items;
    }

    /// <param name="isUpgrade">Whether the player owns the last offered item, so that a better one must follow.</param>
    private string? GenerateOfferItem(GameSaveData save, EquipmentItemType slot, bool isUpgrade)
    {
        var items = GetInventoryItemDescriptorsByType(slot).FindAll(static item => !EquipmentManager.ExcludedShopItems.Contains(item.Id));
        var last = save.GetLastOfferedShopItem(slot);
        var tier = last is not null && GetEquipmentItemEconomyDescriptor(last) is { } known ? known.Tier + (isUpgrade ? 1 : 0) : 1;

        if (!save.IsRandomOfferedShopItem(slot))
        {
            // Most kinds of equipment have one item of each tier, so the next offer may also come from a neighbouring tier.
            var reach = string.IsNullOrWhiteSpace(last) ? 0 : 1;
            if (!isUpgrade)
                return items.FindAll(item => Math.Abs(item.Tier - tier) <= reach && item.Id != last) is { Count: > 0 } others ? Offer(others) : last;
            for (; tier <= HighestTier; tier++)
            {
                if (items.FindAll(item => item.Tier == tier) is { Count: > 0 } better)
                    return Offer(better);
            }
            // The player owns the best item. From now on any item is offered: a second copy is good for merging.
            save.SetRandomOfferedShopItem(slot, true);
        }
        return items.Count > 0 ? Offer(items) : null;

        string Offer(List<InventoryItemEconomyDescriptor> candidates)
        {
            var id = candidates.GetRandom().Id;
            save.SetLastOfferedShopItem(slot, id);
            return id;
        }
    }
}
