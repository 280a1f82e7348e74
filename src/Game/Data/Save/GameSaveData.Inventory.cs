using Newtonsoft.Json;

namespace Tidemark.Game;

// The equipment that the player owns.
public sealed partial class GameSaveData
{
    /// <summary>The step of both pointers from which on the player knows how to dress.</summary>
    public const int KnowsHowToDress = 3;

    private const string DailyShopPlacement = "DailyItemsShop";
    private const int WeaponWasFirst = 10;

    [JsonProperty] private List<EquipmentItem> _inventory = [];
    [JsonProperty] private Dictionary<string, ItemRarity> _upgradedItems = [];

    // Only older saves have these; they are kept as they came.
    [JsonProperty] private Dictionary<string, int> _collectedItems = [];
    [JsonProperty] private Dictionary<EquipmentItemType, string> _equippedItems = [];
    [JsonProperty] private Dictionary<string, int> _newCollectedItems = [];

    /// <summary>Raised with the item and its placement while the inventory is still without it, so that listeners can compare.</summary>
    public event Action<EquipmentItem, string>? InventoryItemCollected;

    public event Action<int>? NewInventoryItemsCountChanged;
    public event Action<EquipmentItem>? EquipmentWasUpgraded;

    /// <summary>From the first item on the hero button is shown.</summary>
    [JsonProperty("_isFirstEquippedItemWasCollected")] public bool IsFirstEquippedItemWasCollected { get; private set; }

    /// <summary>The first hole gave the item that lies in it.</summary>
    [JsonProperty("_isFirstEquippedItemWasSpawned")] public bool IsFirstEquippedItemWasSpawned { get; set; }

    /// <summary>-1 before the first item.</summary>
    [JsonProperty("_firstEquippedItemTutorialStep")] public int FirstEquippedItemTutorialStep { get; set; } = -1;

    /// <summary>-1 before the first weapon; <see cref="WeaponWasFirst"/> when that was the first item, whose pointers do for both.</summary>
    [JsonProperty("_firstSwordTutorialStep")] public int FirstSwordTutorialStep { get; set; } = -1;

    /// <summary>Coin chests opened so far.</summary>
    [JsonProperty("_chestCollectStep")] public int ChestCollectStep { get; set; }

    /// <summary>The next coin chest offers a multiple of its coins in any case.</summary>
    [JsonProperty("_forcedChestMoneyXFactor")] public bool ForcedChestMoneyXFactor { get; set; }

    /// <summary>The chest that he opens next holds a multiple of its coins.</summary>
    [JsonProperty("_chestFactorWasEarned")] public bool ChestFactorWasEarned { get; set; }

    /// <summary>The next chest with coins is another matter.</summary>
    public void ChestWasOpened()
    {
        ChestCollectStep++;
        (ForcedChestMoneyXFactor, ChestFactorWasEarned) = (false, false);
    }

    public int NewCollectedItemsCount => _inventory.Count(item => item.IsNew);

    public List<EquipmentItem> GetInventory() => _inventory;

    /// <param name="item">The new piece.</param>
    /// <param name="placement">Where it came from.</param>
    /// <param name="ignoreTutorial">Whether it must not start the pointers of a first item.</param>
    public void CollectItem(EquipmentItem item, string placement, bool ignoreTutorial = false)
    {
        IsFirstEquippedItemWasCollected = true;
        if (!ignoreTutorial && Settings.GetEquipmentItemEconomyDescriptor(item.ID) is { } known)
            BeginItemTutorial(known.Type);
        if (placement == DailyShopPlacement)
        {
            Around.LogEvent(GameEventType.InventoryItemPurchase, item.ID);
            NoteDeed(EquipmentPurchase);
        }
        InventoryItemCollected?.Invoke(item, placement);
        _inventory.Add(item);
        // The hero may have put it on at once, when it was not his yet.
        if (_equipment.ContainsValue(item.Key))
        {
            RecalculateInventoryBonus();
            InvokeBonusRecalculatedEvents(GetBoostStats(item));
        }
        NewInventoryItemsCountChanged?.Invoke(NewCollectedItemsCount);
        Around.TrackItem(item.ID);
    }

    public void RemoveItem(EquipmentItem item)
    {
        _inventory.Remove(item);
        NewInventoryItemsCountChanged?.Invoke(NewCollectedItemsCount);
    }

    /// <summary>What he takes off lies where the piece lay that he has put on instead, or last. So all others keep their places. He knows what he has worn.</summary>
    public void PutAway(EquipmentItem item, EquipmentItem? worn = null)
    {
        item.IsNew = false;
        _inventory.Remove(item);
        _inventory.Insert(worn is null ? _inventory.Count : _inventory.IndexOf(worn), item);
    }

    /// <summary>The player has looked at all items.</summary>
    public void ClearNewCollectedItems()
    {
        foreach (var item in _inventory)
            item.IsNew = false;
        NewInventoryItemsCountChanged?.Invoke(0);
    }

    public EquipmentItem? GetItemFromInventory(Guid key) => _inventory.Find(item => item.Key == key);
    public EquipmentItem? GetItemFromInventory(string id, ItemRarity rarity) => _inventory.Find(item => item.ID == id && item.Rarity == rarity);
    public bool ContainsInventoryItem(string id) => _inventory.Exists(item => item.ID == id);
    public bool ContainsInventoryItem(EquipmentItemType type) => _inventory.Exists(item => Settings.GetInventoryItemType(item.ID) == type);
    public int GetItemsCount(string id) => _inventory.Count(item => item.ID == id);
    public int GetNewItemsCount(string id) => _inventory.Count(item => item.ID == id && item.IsNew);

    /// <summary>The rarity to which the player last improved items of that id.</summary>
    public ItemRarity GetItemUpgradeLastRarity(string id) => _upgradedItems.GetValueOrDefault(id);
    public void SetItemUpgradeLastRarity(string id, ItemRarity rarity) => _upgradedItems[id] = rarity;
    public List<string> GetUpgradedItems() => [.. _upgradedItems.Keys];
    public void UpgradeEquipmentEvent(EquipmentItem item) => EquipmentWasUpgraded?.Invoke(item);

    /// <summary>Unarmed he hurts nobody: who went away before he had taken up his weapon is led to it anew.</summary>
    public void ResumeWeaponTutorial()
    {
        if (!ContainsInventoryItem(EquipmentItemType.Weapon) || IsItemTypeEquipped(EquipmentItemType.Weapon))
            return;
        if (FirstSwordTutorialStep == WeaponWasFirst)
            FirstEquippedItemTutorialStep = 0;
        else
            FirstSwordTutorialStep = 0;
    }

    /// <summary>What the pointers lead to at that step. Nobody is led to change what he wears: it may be the better piece.</summary>
    public EquipmentItem? FindItemToPointAt(int step)
    {
        var isFirst = FirstEquippedItemTutorialStep == step;
        if (!isFirst && FirstSwordTutorialStep != step)
            return null;
        // A weapon matters most.
        return FindUnworn(static type => type == EquipmentItemType.Weapon) ?? (isFirst ? FindUnworn(static _ => true) : null);
    }

    /// <summary>The player has put something on by himself, and needs no pointers for that any more.</summary>
    public void LearnedToDress(EquipmentItemType type)
    {
        FirstEquippedItemTutorialStep = Math.Max(FirstEquippedItemTutorialStep, KnowsHowToDress);
        if (type == EquipmentItemType.Weapon)
            FirstSwordTutorialStep = Math.Max(FirstSwordTutorialStep, KnowsHowToDress);
    }

    private EquipmentItem? FindUnworn(Predicate<EquipmentItemType> isWanted) =>
        _inventory.Find(item => Settings.GetEquipmentItemEconomyDescriptor(item.ID) is { } known && isWanted(known.Type) && !IsItemTypeEquipped(known.Type));

    private void BeginItemTutorial(EquipmentItemType type)
    {
        if (FirstEquippedItemTutorialStep < 0)
        {
            FirstEquippedItemTutorialStep = 0;
            if (type == EquipmentItemType.Weapon)
                FirstSwordTutorialStep = WeaponWasFirst;
        }
        else if (FirstSwordTutorialStep < 0 && type == EquipmentItemType.Weapon)
        {
            FirstSwordTutorialStep = 0;
        }
    }
}
