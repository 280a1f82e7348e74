namespace Tidemark.Game;

/// <summary>The kinds of entries in the developers' event log.</summary>
public enum GameEventType
{
    MissionStart = 0,
    MissionComplete = 1,
    ProductPurchase = 2,
    BlueprintPurchase = 3,
    Upgrade = 4,
    HomeProductPurchase = 5,
    HomeProductPlace = 6,
    AnimalPurchase = 7,
    UpgradeCrystalMine = 8,
    HomeRoomPurchase = 9,
    InventoryItemPurchase = 10,
    FossilBlueprintPurchase = 11,
    UpgradeEquipment = 12,
}
