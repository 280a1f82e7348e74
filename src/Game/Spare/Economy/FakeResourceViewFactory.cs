namespace Tidemark.Game;

/// <summary>Hands out flying pickups that are no goods.</summary>
public sealed class FakeResourceViewFactory : TypedFactory<FakeResourceViewFactory, FakeResourceView, FakeResourceType>;
