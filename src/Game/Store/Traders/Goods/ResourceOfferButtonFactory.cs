namespace Tidemark.Game;

public sealed class ResourceOfferButtonFactory : Factory<ResourceOfferButtonFactory, ResourceOfferButton>;
