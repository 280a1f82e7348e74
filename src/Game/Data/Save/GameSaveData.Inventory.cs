using Newtonsoft.Json;

namespace Tidemark.Game;

// The equipment that the player owns.
public sealed partial class GameSaveData
{
    /// <summary>From this tutorial step on, the player knows how to put on equipment.</summary>
    public const int KnowsHowToDress = 3;

    private const string DailyShopPlacement = "DailyItemsShop";
    private const int WeaponWasFirst = 10;

    [JsonProperty] private List<EquipmentItem> _inventory = [];
    [JsonProperty] private Dictionary<string, ItemRarity> _upgradedItems = [];

    // Only older saves have these values. They are kept unchanged.
    [JsonProperty] private Dictionary<string, int> _collectedItems = [];
    [JsonProperty] private Dictionary<EquipmentItemType, string> _equippedItems = [];
    [JsonProperty] private Dictionary<string, int> _newCollectedItems = [];

    /// <summary>Raised with the item and where it came from, just before the item is added to the inventory.</summary>
    public event Action<EquipmentItem, string>? InventoryItemCollected;

    public event Action<int>? NewInventoryItemsCountChanged;
    public event Action<EquipmentItem>? EquipmentWasUpgraded;

    /// <summary>Whether the player has got his first item.</summary>
    [JsonProperty("_isFirstEquippedItemWasCollected")] public bool IsFirstEquippedItemWasCollected { get; private set; }

    /// <summary>Whether the first hole has given its item.</summary>
    [JsonProperty("_isFirstEquippedItemWasSpawned")] public bool IsFirstEquippedItemWasSpawned { get; set; }

    /// <summary>The step of the first item's tutorial; -1 until that tutorial begins.</summary>
    [JsonProperty("_firstEquippedItemTutorialStep")] public int FirstEquippedItemTutorialStep { get; set; } = -1;

    /// <summary>
    /// The step of the first weapon's tutorial; -1 until that tutorial begins. If the player's very first item was a weapon, this tutorial is
    /// left out, and the step is <see cref="WeaponWasFirst"/>.
    /// </summary>
    [JsonProperty("_firstSwordTutorialStep")] public int FirstSwordTutorialStep { get; set; } = -1;

    /// <summary>How many coin chests the player has opened.</summary>
    [JsonProperty("_chestCollectStep")] public int ChestCollectStep { get; set; }

    /// <summary>If this is true, the next coin chest offers more coins for watching a video. Otherwise only some chests do.</summary>
    [JsonProperty("_forcedChestMoneyXFactor")] public bool ForcedChestMoneyXFactor { get; set; }

    /// <summary>Whether the player has already watched the video for more coins from the next coin chest.</summary>
    [JsonProperty("_chestFactorWasEarned")] public bool ChestFactorWasEarned { get; set; }

    public void ChestWasOpened()
    {
        ChestCollectStep++;
        (ForcedChestMoneyXFactor, ChestFactorWasEarned) = (false, false);
    }

    public int NewCollectedItemsCount => _inventory.Count(item => item.IsNew);

    public List<EquipmentItem> GetInventory() => _inventory;

    /// <param name="placement">Where the item came from.</param>
    /// <param name="ignoreTutorial">Whether the item must not start the tutorial of a first item.</param>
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
        // The hero may have put the item on just before it was added to the inventory.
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

    /// <summary>Moves an item that the hero has taken off to the end of the inventory, or to the place of the item that he has put on instead.</summary>
    public void PutAway(EquipmentItem item, EquipmentItem? worn = null)
    {
        item.IsNew = false;
        _inventory.Remove(item);
        _inventory.Insert(worn is null ? _inventory.Count : _inventory.IndexOf(worn), item);
    }

    /// <summary>Notes that the player has looked at all items.</summary>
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

    /// <summary>The rarity to which the player last improved items of this id.</summary>
    public ItemRarity GetItemUpgradeLastRarity(string id) => _upgradedItems.GetValueOrDefault(id);
    public void SetItemUpgradeLastRarity(string id, ItemRarity rarity) => _upgradedItems[id] = rarity;
    public List<string> GetUpgradedItems() => [.. _upgradedItems.Keys];
    public void UpgradeEquipmentEvent(EquipmentItem item) => EquipmentWasUpgraded?.Invoke(item);

    /// <summary>Starts the weapon tutorial again if the player owns a weapon but the hero wears none: he could not hurt an enemy.</summary>
    public void ResumeWeaponTutorial()
    {
        if (!ContainsInventoryItem(EquipmentItemType.Weapon) || IsItemTypeEquipped(EquipmentItemType.Weapon))
            return;
        if (FirstSwordTutorialStep == WeaponWasFirst)
            FirstEquippedItemTutorialStep = 0;
        else
            FirstSwordTutorialStep = 0;
    }

    /// <summary>The item to which a tutorial points in this step, if any.</summary>
    public EquipmentItem? FindItemToPointAt(int step)
    {
        var isFirst = FirstEquippedItemTutorialStep == step;
        if (!isFirst && FirstSwordTutorialStep != step)
            return null;
        // A weapon comes first.
        return FindUnworn(static type => type == EquipmentItemType.Weapon) ?? (isFirst ? FindUnworn(static _ => true) : null);
    }

    /// <summary>Ends the tutorials that the player no longer needs, as he has put on an item.</summary>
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
