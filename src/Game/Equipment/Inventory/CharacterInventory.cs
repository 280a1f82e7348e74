namespace Tidemark.Game;

/// <summary>Dresses a figure in the hero's equipment.</summary>
public sealed class CharacterInventory : Component
{
    /// <summary>What the hero wears in the prologue.</summary>
    private static readonly (EquipmentItemType Type, string Id)[] IntroItems =
    [
        (EquipmentItemType.Armor, "golden_armor"), (EquipmentItemType.Artifact, "health_bottle"), (EquipmentItemType.Cape, "mantle_blue"),
        (EquipmentItemType.Helmet, "golden_helmet"), (EquipmentItemType.Shield, "steel_shield_03"), (EquipmentItemType.Weapon, "wooden_bow"),
    ];

    [Authored] private List<InventoryItemSet> _inventoryItemSets = [];
    [Authored] private bool _dontUseWeapon;                             // the figure appears without the worn weapon
    [Authored] private PlayerCharacter? _playerCharacter;

    private GameSaveData? _save;
    private string? _huntingWeapon;                                     // in the hero's hand while there is something to hunt
    private bool _waitsForLand;                                         // the weapon and shield change once the hero is ashore

    public bool IsPlayerAndFisher => _playerCharacter is { FisherState: true };

    /// <summary>Puts a hunting weapon into the figure's hand without equipping it.</summary>
    public void EquipHuntingInventory(string id)
    {
        _huntingWeapon = id;
        Take(EquipmentItemType.Weapon);
    }

    /// <summary>Ends the hunt: the hero goes back to his worn weapon.</summary>
    public void TakeWornWeapon()
    {
        _huntingWeapon = null;
        if (IsPlayerAndFisher)
            _waitsForLand = true;
        else
            Take(EquipmentItemType.Weapon);
    }

    /// <summary>Called when the hero comes out of the water.</summary>
    public void OnLanded()
    {
        if (!_waitsForLand)
            return;
        _waitsForLand = false;
        Take(EquipmentItemType.Shield);
        Take(EquipmentItemType.Weapon);
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        foreach (var set in _inventoryItemSets)
        {
            if (!_dontUseWeapon || set.ItemType != EquipmentItemType.Weapon)
                set.Select(FindWornItem(set.ItemType));
        }
        DropLostItems();
        _save.InventoryItemEquipped += OnInventoryItemEquipped;
        if (GameSettings.Instance.AutoEquipInventory)
            _save.InventoryItemCollected += OnInventoryItemCollected;
    }

    protected override void OnDisabled()
    {
        _save?.InventoryItemEquipped -= OnInventoryItemEquipped;
        _save?.InventoryItemCollected -= OnInventoryItemCollected;
    }

    private InventoryItemSet? FindSet(EquipmentItemType type) => _inventoryItemSets.Find(set => set.ItemType == type);

    private void Take(EquipmentItemType type) => Take(type, FindWornItem(type));

    private void Take(EquipmentItemType type, string id) =>
        FindSet(type)?.Select(type == EquipmentItemType.Weapon && _huntingWeapon is { } weapon ? weapon : id);

    private string FindWornItem(EquipmentItemType type) => GameSurroundings.Current.IsIntroScene
        ? Array.Find(IntroItems, item => item.Type == type).Id ?? ""
        : _save!.GetEquippedItem(type)?.ID ?? "";

    /// <summary>Takes off what the player no longer owns.</summary>
    private void DropLostItems()
    {
        foreach (var type in _save!.GetEquippedItems().Where(worn => worn.Value != Guid.Empty && _save.GetItemFromInventory(worn.Value) is null).Select(worn => worn.Key).ToList())
            _save.UnEquipItem(type);
    }

    private void OnInventoryItemEquipped(EquipmentItemType type, EquipmentItem? item)
    {
        // A weapon or shield that is put on while the hero swims is seen only once he is ashore.
        if (type is EquipmentItemType.Shield or EquipmentItemType.Weapon && IsPlayerAndFisher)
            _waitsForLand = true;
        else
            Take(type, item?.ID ?? "");         // a new item may be worn before it is in the inventory, so it is not looked up there
    }

    // The player himself puts on weapons and artifacts.
    private void OnInventoryItemCollected(EquipmentItem item, string placement)
    {
        var type = GameSettings.Instance.GetInventoryItemType(item.ID);
        if (type is EquipmentItemType.Helmet or EquipmentItemType.Armor or EquipmentItemType.Shield or EquipmentItemType.Cape && !_save!.IsItemTypeEquipped(type))
            _save.EquipItem(item);
    }

    /// <summary>All pieces of one type that a figure can wear.</summary>
    public sealed class InventoryItemSet
    {
        [Authored] private List<CharacterInventoryItem> _inventoryItems = [];
        [Authored] private CharacterInventoryItem? _defaultItem;            // shown while nothing else is worn, for the old look of the hero
        [Authored] private CharacterInventoryItem? _defaultItem2;           // shown while nothing else is worn, for the new look of the hero

        [field: Authored] public EquipmentItemType ItemType { get; private set; }

        /// <param name="id">The item to show; empty for the default.</param>
        public void Select(string id)
        {
            foreach (var item in _inventoryItems)
                item.SwitchActive(id);
            // Both defaults may be the same piece.
            var worn = id.Length > 0 ? null : GameSettings.Instance.UseNewPlayerSkin ? _defaultItem2 : _defaultItem;
            _defaultItem?.SetActive(_defaultItem == worn);
            _defaultItem2?.SetActive(_defaultItem2 == worn);
        }
    }
}
