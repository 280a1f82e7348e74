namespace Tidemark.Game;

/// <summary>The counter of somebody who buys equipment.</summary>
public sealed class EquipmentSellingShopScreenTrigger : ScreenTrigger<SellEquipmentScreen>;
