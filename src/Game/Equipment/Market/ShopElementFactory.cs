namespace Tidemark.Game;

/// <summary>Hands out the lines of a shop. It sits on their grid.</summary>
public sealed class ShopElementFactory : TypedFactory<ShopElementFactory, ShopElement, ShopElementType>;
