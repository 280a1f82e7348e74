namespace Tidemark.Game;

/// <summary>The counter of the trader in equipment.</summary>
public sealed class ItemsShopScreenTrigger : ScreenTrigger<ItemsShopScreen>;
