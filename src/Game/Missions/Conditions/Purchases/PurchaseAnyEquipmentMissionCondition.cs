namespace Tidemark.Game;

/// <summary>Asks for anything from the daily shop.</summary>
public sealed class PurchaseAnyEquipmentMissionCondition : MissionCondition
{
    private const string ShopPlacement = "DailyItemsShop";

    private GameSaveData? _save;

    public void PerformCondition() => CurrentValue = 1;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.InventoryItemCollected += OnInventoryItemCollected;
    }

    protected override void OnDeInitialize()
    {
        _save?.InventoryItemCollected -= OnInventoryItemCollected;
        _save = null;
    }

    private void OnInventoryItemCollected(EquipmentItem item, string placement)
    {
        if (placement == ShopPlacement)
            PerformCondition();
    }
}
