namespace Tidemark.Game;

public sealed class ResourcePackOfferButtonFactory : Factory<ResourcePackOfferButtonFactory, ResourcePackOfferButton>;
