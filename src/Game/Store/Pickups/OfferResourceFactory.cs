namespace Tidemark.Game;

/// <summary>Hands out chests of all kinds.</summary>
public sealed class OfferResourceFactory : TypedFactory<OfferResourceFactory, OfferResource, OfferResourceType>;
