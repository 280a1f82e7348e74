namespace Tidemark.Game;

/// <summary>Hands out chests with offers.</summary>
public sealed class OfferResourceFactory : TypedFactory<OfferResourceFactory, OfferResource, OfferResourceType>;
