namespace Tidemark.Game;

/// <summary>Hands out flying pickups that no storage holds, such as experience or health.</summary>
public sealed class FakeResourceViewFactory : TypedFactory<FakeResourceViewFactory, FakeResourceView, FakeResourceType>;
