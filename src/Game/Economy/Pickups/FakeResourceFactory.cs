namespace Tidemark.Game;

/// <summary>Hands out pickups other than goods, such as hearts.</summary>
public sealed class FakeResourceFactory : TypedFactory<FakeResourceFactory, FakeResource, FakeResourceType>;
