namespace Tidemark.Game;

/// <summary>The counter at which the player sells equipment.</summary>
public sealed class EquipmentSellingShopScreenTrigger : ScreenTrigger<SellEquipmentScreen>;
