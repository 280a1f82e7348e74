namespace Tidemark.Game;

/// <summary>Hands out the numbers that rise when something is taken.</summary>
public sealed class CollectResourceCounterFactory : Factory<CollectResourceCounterFactory, CollectResourceCounter>;
