namespace Tidemark.Game;

public sealed partial class ItemsUpgradeScreen
{
    /// <summary>Pieces of one kind and rarity, three of which become a better one.</summary>
    public sealed class Upgrade
    {
        public const int ItemsToMerge = 3;

        private readonly EquipmentItemType _type;
        private List<EquipmentItem> _sourceItems;

        /// <param name="items">Pieces of the player that share one <see cref="UpgradeKey"/>.</param>
        public Upgrade(List<EquipmentItem> items)
        {
            _sourceItems = items;
            _type = GameSettings.Instance.GetInventoryItemType(items[0].ID);
            Recalculate();
        }

        public IReadOnlyList<EquipmentItem> SourceItems => _sourceItems;
        public UpgradeKey Key => new(_sourceItems[0].ID, _sourceItems[0].Rarity);

        /// <summary>The piece that the merge would give.</summary>
        public EquipmentItem TargetItem { get; private set; } = null!;

        /// <summary>The price of the merge; null if pieces of this kind cannot be merged.</summary>
        public IReadOnlyList<GameSettings.ResourcePrice>? Price { get; private set; }

        public bool HasPrice => Price is not null;
        public bool HasEnoughItems => _sourceItems.Count == ItemsToMerge;
        public bool IsAffordable => HasPrice && Price!.All(part => GameSaveData.Current.GetResource(ResourceStorage.PlayerStorageName, part.Type) >= part.Amount);

        private int AverageLevel => _sourceItems.Sum(item => item.Level) / _sourceItems.Count;

        /// <summary>Chooses the best pieces and works out what they become.</summary>
        public void Recalculate()
        {
            if (_sourceItems.Count > ItemsToMerge)
                _sourceItems = [.. _sourceItems.Order(Comparer<EquipmentItem>.Create(static (one, other) => one.CompareByLevelTo(other))).Take(ItemsToMerge)];
            TargetItem = new EquipmentItem(_sourceItems[0]);
            TargetItem.Reforge(AverageLevel);
            TargetItem.IsNew = false;
            Price = GameSettings.Instance.GetEquipmentUpgradeCost(_type, TargetItem.Rarity);
        }

        /// <summary>Makes the first piece better and uses up the others.</summary>
        /// <returns>False if the new piece is legendary, and so cannot be merged again.</returns>
        public bool Execute()
        {
            var (save, merged) = (GameSaveData.Current, _sourceItems[0]);
            var isWorn = _sourceItems.Exists(item => item.Key == save.GetEquippedItemKey(_type));
            merged.Reforge(AverageLevel);
            save.SetItemUpgradeLastRarity(merged.ID, merged.Rarity);
            if (isWorn)
                save.EquipItem(merged);
            foreach (var item in _sourceItems.Skip(1))
                save.RemoveItem(item);
            save.UpgradeEquipmentEvent(merged);
            if (merged.Rarity == ItemRarity.Legendary)
                return false;
            _sourceItems = save.GetInventory().FindAll(item => item.ID == merged.ID && item.Rarity == merged.Rarity);
            Recalculate();
            return true;
        }
    }
}
