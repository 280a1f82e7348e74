namespace Tidemark.Game;

/// <summary>Hands out the lines of a shop. It sits on the grid in which the lines appear.</summary>
public sealed class ShopElementFactory : TypedFactory<ShopElementFactory, ShopElement, ShopElementType>;
