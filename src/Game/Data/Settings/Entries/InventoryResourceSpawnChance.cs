namespace Tidemark.Game;

/// <summary>An item that drops by chance.</summary>
public sealed class InventoryResourceSpawnChance : BaseSpawnChance
{
    [Authored] private EquipmentItemType _itemType;

    [field: Authored(Names = typeof(ItemNames))] public string Id { get; private set; } = "";

    public override float Chance => _itemType == EquipmentItemType.Artifact ? base.Chance * GameSurroundings.Current.ArtifactDrop : base.Chance;
}
