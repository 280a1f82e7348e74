namespace Tidemark.Game;

public sealed class ShopOfferButtonFactory : TypedFactory<ShopOfferButtonFactory, ShopOfferButton, ShopOfferButtonType>;
