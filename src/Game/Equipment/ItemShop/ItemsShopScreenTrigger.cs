namespace Tidemark.Game;

/// <summary>Opens the shop of the trader in equipment.</summary>
public sealed class ItemsShopScreenTrigger : ScreenTrigger<ItemsShopScreen>;
