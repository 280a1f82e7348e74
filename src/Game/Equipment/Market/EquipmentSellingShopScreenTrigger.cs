namespace Tidemark.Game;

/// <summary>The place where the armory buys equipment from the player.</summary>
public sealed class EquipmentSellingShopScreenTrigger : ScreenTrigger<SellEquipmentScreen>;
