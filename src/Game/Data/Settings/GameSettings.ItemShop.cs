namespace Tidemark.Game;

// What the item shop offers. The save remembers the offers, so that they stay until their time is over.
public sealed partial class GameSettings
{
    private const int HighestTier = 4;

    /// <summary>The present offers: one item for each place on the hero, from the helmet to the cape, as far as there are items.</summary>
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
        // A clock that was set back also starts the period again.
        if (isDue || seconds < 0)
            save.LastShopItemsOfferTime = now;
        return items;
    }

    /// <param name="save">Remembers the offer.</param>
    /// <param name="slot">Where the item is worn.</param>
    /// <param name="isUpgrade">Whether the player owns the last offered item, so that a better one must follow.</param>
    private string? GenerateOfferItem(GameSaveData save, EquipmentItemType slot, bool isUpgrade)
    {
        var items = GetInventoryItemDescriptorsByType(slot).FindAll(static item => !EquipmentManager.ExcludedShopItems.Contains(item.Id));
        var last = save.GetLastOfferedShopItem(slot);
        var tier = last is not null && GetEquipmentItemEconomyDescriptor(last) is { } known ? known.Tier + (isUpgrade ? 1 : 0) : 1;

        if (!save.IsRandomOfferedShopItem(slot))
        {
            // Most places have one item of each tier, so the next offer is from the same tier or the ones beside it.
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
