namespace Tidemark.Game;

public sealed class ResourceSpecialOfferButtonFactory : TypedFactory<ResourceSpecialOfferButtonFactory, ResourceSpecialOfferButton, ResourceSpecialOfferColor>;
