namespace Tidemark.Game;

public sealed class HomeShopPurchaseButtonFactory : TypedFactory<HomeShopPurchaseButtonFactory, HomeShopPurchaseButton, HomeShopPurchaseButtonType>;
