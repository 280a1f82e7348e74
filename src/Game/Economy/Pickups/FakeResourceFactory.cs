namespace Tidemark.Game;

/// <summary>Hands out pickups that are no goods.</summary>
public sealed class FakeResourceFactory : TypedFactory<FakeResourceFactory, FakeResource, FakeResourceType>;
