namespace Tidemark.Game;

public sealed class SpecialOfferButtonFactory : TypedFactory<SpecialOfferButtonFactory, SpecialOfferButton, IAPStoreColorType>;
