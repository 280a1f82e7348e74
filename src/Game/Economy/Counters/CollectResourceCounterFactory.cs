namespace Tidemark.Game;

/// <summary>Hands out the numbers that count beside a collector what it takes.</summary>
public sealed class CollectResourceCounterFactory : Factory<CollectResourceCounterFactory, CollectResourceCounter>;
