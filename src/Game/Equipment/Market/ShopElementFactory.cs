namespace Tidemark.Game;

/// <summary>Hands out the lines of a shop.</summary>
public sealed class ShopElementFactory : TypedFactory<ShopElementFactory, ShopElement, ShopElementType>;
